import { View } from 'react-native'
import { Spinner, SpinnerColorType } from '@/components/Spinner'
import { $productListItem } from './styles'

/** Takes the place of a row that is working. */
export const LoadingProductListItem = () => (
  <View aria-busy style={$productListItem.loading}>
    <Spinner color={SpinnerColorType.dark} containerStyle={$productListItem.spinner} />
  </View>
)
