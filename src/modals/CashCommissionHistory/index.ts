export { CashCommissionHistoryModal } from './CashCommissionHistoryModal'
