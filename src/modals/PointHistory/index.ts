export { PointHistoryModal } from './PointHistoryModal'
