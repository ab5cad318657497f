export { AddressesContext, useAccountAddresses, useIsBookChanging } from './AddressesContext'
export { AddressLines } from './AddressLines'
export { isAbroad } from './addressFormSchema'
export { DeliveryAddressComponent } from './DeliveryAddressComponent'
