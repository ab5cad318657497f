export { AddBirthdayModal } from './AddBirthdayModal'
