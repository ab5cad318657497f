import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { ErrorAlertMessage } from '../ErrorAlertMessage'

type Props = { text?: string; style?: StyleProp<ViewStyle> }

/** Says that what the shopper has just asked for did not happen. It stands where that was pressed. */
export const WriteFailure = ({ text, style }: Props) => (
  <ErrorAlertMessage title={text} containerStyle={[$writeFailure.container, style]} />
)

const $writeFailure = StyleSheet.create({ container: { marginHorizontal: 0 } })
