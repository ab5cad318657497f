import { View } from 'react-native'
import { TopBar } from '@/components'
import { AddressesContext, DeliveryAddressComponent, useAccountAddresses } from '@/features/addresses'
import { type ModalName, type ModalProps, makeModal } from '@/navigation'
import { utilityStyles } from '@/theme'

declare module '@/navigation/params' {
  interface Modals {
    [ModalName.DeliveryAddress]: ModalProps
  }
}

/** It answers nothing: the address book reads its list anew when it comes into view. */
function DeliveryAddressForm({ reject }: ModalProps) {
  return (
    <AddressesContext value={useAccountAddresses()}>
      <View style={utilityStyles.flex}>
        <TopBar titleTx="addressForm.addNewAddress" withSeparator onPressLeftIcon={reject} />
        <DeliveryAddressComponent onClose={reject} />
      </View>
    </AddressesContext>
  )
}

export const DeliveryAddressFormModal = makeModal(DeliveryAddressForm)
