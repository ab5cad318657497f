import { useState } from 'react'
import {
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { useAppSize } from '@/platform/appSize'
import { typography } from '@/theme/typography'

const kType = 'bodySm'
/** On average, in points */
const kLetterWidth = 7.5

type Props = {
  text: string
  numberOfLines?: number
  linkStyle?: StyleProp<TextStyle>
  style?: StyleProp<ViewStyle>
}

/** Shows the first lines of a text, and the rest when asked. */
export function CollapsibleText({ text, numberOfLines = 2, linkStyle, style }: Props) {
  const { fontScale, width } = useAppSize()
  const [isOpen, setIsOpen] = useState(false)
  /** Absent until the whole text was measured. */
  const [isLong, setIsLong] = useState<boolean>()
  const maxHeight = numberOfLines * typography[kType].lineHeight * fontScale
  // Until it is measured, or all below would move when the link appears.
  const seemsLong = text.length * kLetterWidth * fontScale > numberOfLines * width
  const isMeasured = isLong !== undefined
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    if (!isMeasured) setIsLong(nativeEvent.layout.height > maxHeight + 1)
  }
  return (
    <View style={style}>
      <View style={!isMeasured && seemsLong && [$collapsibleText.frame, { height: maxHeight }]}>
        <Text
          type={kType}
          numberOfLines={isLong && !isOpen ? numberOfLines : undefined}
          onLayout={measure}
          text={text}
          style={!isMeasured && seemsLong && $collapsibleText.measured}
        />
      </View>
      {(isLong ?? seemsLong) && (
        <Touchable hitSlop="auto" onPress={() => setIsOpen(!isOpen)} style={$collapsibleText.link}>
          <Text
            type={kType}
            underline
            tx={isOpen ? 'common.readLess' : 'common.readMore'}
            style={linkStyle}
          />
        </Touchable>
      )}
    </View>
  )
}

const $collapsibleText = StyleSheet.create({
  frame: { overflow: 'hidden' },
  // In the flow, a phone would cut its height to that of the frame.
  measured: { position: 'absolute', left: 0, right: 0 },
  link: { alignSelf: 'flex-start' },
})
