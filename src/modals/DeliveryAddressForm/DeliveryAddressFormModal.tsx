import { useState } from 'react'
import { View } from 'react-native'
import { TopBar } from '@/components'
import { AddressesContext, DeliveryAddressComponent, useAccountAddresses } from '@/features/addresses'
import { type ModalName, type ModalProps, makeModal } from '@/navigation'
import { selectCustomerId } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { utilityStyles } from '@/theme'

declare module '@/navigation/params' {
  interface Modals {
    [ModalName.DeliveryAddress]: ModalProps
  }
}

/** It answers nothing: the address book reads its list anew when it comes into view. */
function DeliveryAddressForm({ reject }: ModalProps) {
  const customerId = useAppSelector(selectCustomerId)
  const [ownerId] = useState(customerId)
  return (
    <AddressesContext value={useAccountAddresses()}>
      <View style={utilityStyles.flex}>
        <TopBar titleTx="addressForm.addNewAddress" withSeparator onPressLeftIcon={reject} />
        {/* After the end of a session, what was typed waits for its customer, and for nobody else. */}
        <DeliveryAddressComponent key={customerId ?? ownerId} onClose={reject} />
      </View>
    </AddressesContext>
  )
}

export const DeliveryAddressFormModal = makeModal(DeliveryAddressForm)
