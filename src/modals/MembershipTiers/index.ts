export { MembershipTiersModal } from './MembershipTiersModal'
