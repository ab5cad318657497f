import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { translate } from '@/i18n'
import { ErrorAlertMessage } from '../ErrorAlertMessage'

/** Says that what the shopper has just asked for did not happen. It stands where that was pressed. */
export const WriteFailure = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <ErrorAlertMessage
    title={translate('errorScreen.title')}
    containerStyle={[$writeFailure.container, style]}
  />
)

const $writeFailure = StyleSheet.create({ container: { marginHorizontal: 0 } })
