import { View } from 'react-native'
import { Icon, Text, Touchable } from '@/components'
import { AddressLines, isAbroad } from '@/features/addresses'
import { utilityStyles } from '@/theme'
import type { AddressRecord } from '@/types'
import { normalizePhoneNumber } from '@/utils'
import { $addressBook } from './styles'

export const AddressRow = ({ address, onPress }: { address: AddressRecord; onPress: () => void }) => (
  <Touchable onPress={onPress} style={$addressBook.row}>
    <View style={utilityStyles.flex}>
      <Text type="bodyMedium" text={address.fullName} />
      <AddressLines address={address} />
      {address.phone ? <Text type="bodySm" text={phoneText(address)} /> : null}
      {address.preferred && (
        <Text type="caption" secondary uppercase tx="addressBook.preferred" style={$addressBook.preferred} />
      )}
    </View>
    <Icon icon="chevronRight16Px" />
  </Touchable>
)

/** Without its country's code, a number from abroad looks like one of the United States. */
const phoneText = ({ phone = '', ...address }: AddressRecord) =>
  isAbroad(address) && !phone.startsWith('+') ? phone : normalizePhoneNumber(phone)
