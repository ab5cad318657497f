import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { Text } from '../Text'
import { Touchable } from '../Touchable'

type Props = {
  title?: string
  titleStyle?: StyleProp<TextStyle>
  /** The link needs both its title and its action. */
  ctaTitle?: string
  onPressCta?: () => void
  ctaTextStyle?: StyleProp<TextStyle>
  style?: StyleProp<ViewStyle>
}

export const SectionHeader = ({ title, titleStyle, ctaTitle, onPressCta, ctaTextStyle, style }: Props) => (
  <View style={[$sectionHeader.container, style]}>
    <Text type="h3" accessibilityRole="header" text={title} style={[$sectionHeader.title, titleStyle]} />
    {ctaTitle && onPressCta && (
      <Touchable hitSlop="auto" onPress={() => onPressCta()}>
        <Text type="bodySm" text={ctaTitle} style={ctaTextStyle} />
      </Touchable>
    )}
  </View>
)

const $sectionHeader = StyleSheet.create({
  container: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
  title: { flexShrink: 1, marginRight: 20 },
})
