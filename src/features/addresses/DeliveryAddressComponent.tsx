import { use, useState } from 'react'
import { Image, ScrollView } from 'react-native'
import { Button } from '@/components/Button'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { WriteFailure } from '@/components/WriteFailure'
import { iconRegistry } from '@/theme/generated/pictures'
import type { AddressRecord } from '@/types'
import { useIsMounted } from '@/utils/hooks'
import { useAttempt } from '@/utils/useAttempt'
import { AddressesContext } from './AddressesContext'
import { AddressForm } from './AddressForm'
import { changedAddress } from './addressFormSchema'
import { RemoveAddressModal } from './RemoveAddressModal'
import { $deliveryAddressComponent as $component } from './styles'
import { useAddressForm } from './useAddressForm'

type Props = {
  /** The one to edit; without it a new one is added. */
  address?: AddressRecord
  /** Told once the address is saved. */
  onClose: () => void
  onDelete?: () => Promise<unknown>
}

export function DeliveryAddressComponent({ address, onClose, onDelete }: Props) {
  const { create, update, loading } = use(AddressesContext)
  const { attempt, hasFailed } = useAttempt()
  const [isRemoving, setIsRemoving] = useState(false)
  const isOpen = useIsMounted()
  const form = useAddressForm(address, async (values) => {
    const isSaved = await attempt(() =>
      address ? update(changedAddress(address, values), address) : create(values),
    )
    if (isSaved && isOpen.current) onClose()
  })

  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={$component.content}>
      <AddressForm form={form} />
      {hasFailed && <WriteFailure />}
      <Button
        tx={address ? 'addressForm.update' : 'common.save'}
        disabled={!form.isReady || loading}
        loading={loading}
        onPress={form.submit}
      />
      {onDelete && (
        <>
          <Touchable disabled={loading} onPress={() => setIsRemoving(true)} style={$component.remove}>
            <Image source={iconRegistry.trashRed} />
            <Text type="bodySm" tx="addressForm.deleteAddress" style={$component.removeText} />
          </Touchable>
          <RemoveAddressModal visible={isRemoving} onClose={() => setIsRemoving(false)} onDelete={onDelete} />
        </>
      )}
    </ScrollView>
  )
}
