export { AddressEdit } from './AddressEdit'
