export { AddPhoneNumberModal } from './AddPhoneNumberModal'
