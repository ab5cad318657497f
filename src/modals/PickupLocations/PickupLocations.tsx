import { ScrollView, StyleSheet, View } from 'react-native'
import { Text, TopBar } from '@/components'
import { type ModalName, type ModalProps, makeModal } from '@/navigation'
import { colors, spacing } from '@/theme'
import type { PickupAvailability } from '@/types'

type Props = ModalProps & { locations?: PickupAvailability[] }

declare module '@/navigation/params' {
  interface Modals {
    [ModalName.PickupLocations]: Props
  }
}

/** The stores where the chosen variant can be collected. */
const PickupLocations = ({ locations = [], reject }: Props) => (
  <>
    <TopBar titleTx="pdp.pickupLocations.title" withSeparator onPressLeftIcon={reject} />
    <ScrollView>
      {locations.map((store) => (
        <Store key={store.sellerLocationId} store={store} />
      ))}
    </ScrollView>
  </>
)

function Store({ store }: { store: PickupAvailability }) {
  const { locationName, storeHours, pickupInstructions } = store
  return (
    <View style={$pickupLocations.store}>
      <Text type="bodyMedium" text={locationName} />
      <Text type="bodySm" secondary text={addressLine(store)} />
      {storeHours && <Text type="bodySm" secondary text={storeHours.replaceAll('|', '\n')} />}
      <Text type="bodySm" tx="pdp.pickupLocations.freePickup" style={$pickupLocations.pickup} />
      {pickupInstructions && <Text type="bodySm" secondary text={pickupInstructions} />}
    </View>
  )
}

function addressLine({ address1, address2, city, state }: PickupAvailability) {
  const street = [address1, address2].filter(Boolean).join(' ')
  const place = [city, state].filter(Boolean).join(' ')
  return [street, place].filter(Boolean).join(', ')
}

export const PickupLocationsModal = makeModal(PickupLocations)

const $pickupLocations = StyleSheet.create({
  store: { padding: spacing.medium, borderBottomWidth: 1, borderBottomColor: colors.separatorPrimary },
  pickup: { marginTop: spacing.medium },
})
