import { StyleSheet, View } from 'react-native'
import { EmptyState, LoadFailure, Spinner, SpinnerColorType } from '@/components'
import { UnknownCustomer } from '@/navigation'
import { fetchFavoriteBrands, selectFavoriteBrands } from '@/store/favorites'
import { selectCustomerId, selectIsCustomerUnknown } from '@/store/selectors'
import { useAppDispatch, useAppSelector } from '@/store/store'
import { illustrations, spacing } from '@/theme'
import { reportError } from '@/utils/errors'

/** Says why the section of the favorites has no rows. */
export function NoFavoriteBrands() {
  const dispatch = useAppDispatch()
  const customerId = useAppSelector(selectCustomerId)
  const isUnknown = useAppSelector(selectIsCustomerUnknown)
  const { value, loading, error } = useAppSelector(selectFavoriteBrands)

  if (isUnknown) return <UnknownCustomer />
  if (loading) {
    return (
      <View style={$noFavoriteBrands.container}>
        <Spinner color={SpinnerColorType.dark} />
      </View>
    )
  }
  if (!value && error && customerId) {
    const reload = () => fetchFavoriteBrands(dispatch, customerId).catch(reportError)
    return <LoadFailure onRetry={reload} style={$noFavoriteBrands.container} />
  }
  return (
    <EmptyState
      picture={illustrations.emptyFavorites}
      type="bodyMedium"
      allowFontScaling={false}
      tx="favorites.brandEmpty"
      style={$noFavoriteBrands.container}
    />
  )
}

const $noFavoriteBrands = StyleSheet.create({
  container: { alignItems: 'center', marginTop: 116, paddingHorizontal: spacing.medium },
})
