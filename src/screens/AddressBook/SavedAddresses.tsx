import { useState } from 'react'
import { Image, ScrollView, View } from 'react-native'
import { Button, EmptyState, LoadFailure, Text, Touchable, WriteFailure } from '@/components'
import { useAccountAddresses, useIsBookChanging } from '@/features/addresses'
import { translate } from '@/i18n'
import { ModalName, ScreenName, useAppNavigation, useDidAppearEvent } from '@/navigation'
import { useNoticeEnd } from '@/platform/announcer'
import { iconRegistry } from '@/theme'
import type { AddressRecord } from '@/types'
import { noop, reportError } from '@/utils'
import { AddressBookGhost } from './AddressBookGhost'
import { AddressRow } from './AddressRow'
import { $addressBook } from './styles'

export function SavedAddresses() {
  const { open, showModal } = useAppNavigation()
  const { addresses, error, refresh } = useAccountAddresses()
  const isChanging = useIsBookChanging()
  const [deleteFailure, setDeleteFailure] = useState<{ cause: unknown }>()
  useNoticeEnd(deleteFailure, () => setDeleteFailure(undefined))

  const reload = () => refresh().catch(reportError)
  useDidAppearEvent(reload)

  const add = () => showModal(ModalName.DeliveryAddress).catch(noop)
  const onDeleteError = (cause: unknown) => {
    reportError(cause)
    setDeleteFailure({ cause })
  }
  const edit = (address: AddressRecord) => {
    const addressId = address.resourceId
    if (addressId) open(ScreenName.AddressForm, { addressId, address, onDeleteError })
  }

  if (error && !addresses?.length) return <LoadFailure onRetry={reload} />
  if (!addresses || (addresses.length === 0 && isChanging)) return <AddressBookGhost />
  if (addresses.length === 0) return <NoAddress onAdd={add} />
  return (
    <>
      {deleteFailure ? (
        <View style={$addressBook.banner}>
          <Image source={iconRegistry.error} />
          <Text
            announced
            type="bodySmSemiBold"
            tx="addressBook.errorDelete"
            style={$addressBook.bannerText}
          />
        </View>
      ) : (
        error !== undefined && <WriteFailure style={$addressBook.failure} />
      )}
      <ScrollView>
        {addresses.map((address) => (
          <AddressRow key={address.id} address={address} onPress={() => edit(address)} />
        ))}
        <Touchable onPress={add} style={$addressBook.add}>
          <Text type="bodyMedium" text={`+ ${translate('addressBook.addNewAddress')}`} />
        </Touchable>
      </ScrollView>
    </>
  )
}

const NoAddress = ({ onAdd }: { onAdd: () => unknown }) => (
  <EmptyState picture={iconRegistry.address48Px} type="bodyMedium" tx="addressBook.noAddressSaved">
    <Button tx="addressBook.addNewAddress" onPress={onAdd} style={$addressBook.emptyButton} />
  </EmptyState>
)
