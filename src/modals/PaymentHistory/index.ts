export { PaymentHistoryModal } from './PaymentHistoryModal'
