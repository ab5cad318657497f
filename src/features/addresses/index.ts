export { AddressesContext, useAccountAddresses } from './AddressesContext'
export { AddressLines } from './AddressLines'
export { DeliveryAddressComponent } from './DeliveryAddressComponent'
