export { AddAnniversaryModal } from './AddAnniversaryModal'
