export { EmailSubscriptionModal } from './EmailSubscriptionModal'
