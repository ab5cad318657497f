/*
 * Draws a button in the shape of the search field, with an icon and a translated text. Nothing can
 * be typed here: a press only calls `onPress`, without the event. The text keeps to one line and
 * does not grow with the system's text size, like the real field's.
 */
import { Image, type StyleProp, View, type ViewStyle } from 'react-native'
import type { TxKey } from '@/i18n'
import { controls } from '@/platform/controls'
import { iconRegistry } from '@/theme/generated/pictures'
import { Text } from '../Text'
import { Touchable } from '../Touchable'
import { $searchBar } from './styles'

type Props = { tx: TxKey; onPress?: () => void; containerStyle?: StyleProp<ViewStyle> }

/** Looks like the search field, but opens the search elsewhere. */
export const SearchBarCTA = ({ tx, onPress, containerStyle }: Props) => (
  <Touchable accessibilityRole={controls.imageButtonRole} onPress={() => onPress?.()}>
    <View style={[$searchBar.ctaField, containerStyle]}>
      <Image source={iconRegistry.searchLight} resizeMode="contain" style={$searchBar.ctaIcon} />
      <Text tx={tx} numberOfLines={1} maxFontSizeMultiplier={1} style={$searchBar.ctaText} />
    </View>
  </Touchable>
)
