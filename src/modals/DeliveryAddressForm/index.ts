export { DeliveryAddressFormModal } from './DeliveryAddressFormModal'
