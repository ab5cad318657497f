import { View } from 'react-native'
import { Spinner, SpinnerColorType } from '../Spinner'
import { $productListItem } from './styles'

/** Takes the place of a row that is working. */
export const LoadingProductListItem = () => (
  <View accessibilityState={{ busy: true }} style={$productListItem.loading}>
    <Spinner color={SpinnerColorType.dark} containerStyle={$productListItem.spinner} />
  </View>
)
