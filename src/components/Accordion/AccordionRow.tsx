/*
 * Draws a row whose header shows or hides the content beneath it. The `open` flag is kept here and
 * goes to the mark, to the styles for the open state and to `useContentHeight`, which measures the
 * inner view through `onLayout` and gives back the animated height for the outer, clipping one.
 * Children stay mounted while the row is closed, whereas `renderContent` is called only for an
 * open row.
 */
import { type ReactNode, useState } from 'react'
import {
  type ColorValue,
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  Pressable,
  type StyleProp,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import Animated from 'react-native-reanimated'
import { hiddenUnless } from '@/platform/focus'
import { Text } from '../Text'
import { AccordionMark, type AccordionMarkProps } from './AccordionMark'
import { $accordionRow } from './styles'
import { useContentHeight } from './useContentHeight'

export type AccordionRowProps = AccordionMarkProps & {
  title?: ReactNode
  titleTextStyle?: StyleProp<TextStyle>
  titleImage?: ImageSourcePropType
  titleImageStyle?: StyleProp<ImageStyle>
  titleStyle?: StyleProp<ViewStyle>
  openTitleStyle?: StyleProp<ViewStyle>
  titleContainerStyle?: StyleProp<ViewStyle>
  openTitleContainerStyle?: StyleProp<ViewStyle>
  titleTouchStyle?: StyleProp<ViewStyle>
  titleUnderlayColor?: ColorValue
  paddingHorizontal?: number
  style?: StyleProp<ViewStyle>
  openStyle?: StyleProp<ViewStyle>
  contentStyle?: StyleProp<ViewStyle>
  children?: ReactNode
  /** Content that is built only while the row is open; the height then changes at once. */
  renderContent?: () => ReactNode
  /** Whether the row starts open; later changes do nothing. */
  state?: 'open' | (string & {})
  disableAnimation?: boolean
}

export function AccordionRow({
  title,
  titleTextStyle,
  titleImage,
  titleImageStyle,
  titleStyle,
  openTitleStyle,
  titleContainerStyle,
  openTitleContainerStyle,
  titleTouchStyle,
  titleUnderlayColor = 'transparent',
  paddingHorizontal = 15,
  style,
  openStyle,
  contentStyle,
  children,
  renderContent,
  state,
  disableAnimation,
  ...mark
}: AccordionRowProps) {
  const [open, setOpen] = useState(state === 'open')
  const { $height, onLayout, slide, isMeasured } = useContentHeight(open)
  // Content from `renderContent` is not in the tree while the row is closed, so its height is not
  // yet known when a press would have to start the spring towards it.
  const isAnimated = !disableAnimation && !renderContent
  // A row that starts open stands at its natural height until that is known.
  const isPinned = isAnimated && (isMeasured || !open)

  // Both calls take `open` from the same render, so the flag and the spring head for the same
  // state. With a measured height of 120, opening springs from 0 to 120 and closing back to 0. For
  // a row that is not animated the spring runs unseen, as `$height` is not applied.
  const toggle = () => {
    setOpen(!open)
    slide(!open)
  }

  // While pinned, the inner view is out of the flow, so it reports its natural height even inside
  // an area of height 0. A row that starts open is first laid out in the flow; once `onLayout`
  // reports, say, 120, the shared height is set to 120 without a spring and pinning takes over
  // with no jump.
  return (
    <View style={[$accordionRow.container, style, open && openStyle]}>
      <Pressable
        accessibilityRole="button"
        onPress={toggle}
        style={({ pressed }) => [
          titleTouchStyle,
          pressed && [$accordionRow.pressed, { backgroundColor: titleUnderlayColor }],
        ]}
      >
        <View
          style={[
            $accordionRow.header,
            { paddingHorizontal },
            titleContainerStyle,
            open && openTitleContainerStyle,
          ]}
        >
          {titleImage && <Image source={titleImage} style={[$accordionRow.titleImage, titleImageStyle]} />}
          <View style={[$accordionRow.title, titleStyle, open && openTitleStyle]}>
            {typeof title === 'string' ? <Text style={titleTextStyle}>{title}</Text> : title}
          </View>
          <AccordionMark open={open} {...mark} />
        </View>
      </Pressable>
      <Animated.View style={[$accordionRow.area, isPinned ? $height : !open && $accordionRow.closed]}>
        <View
          onLayout={onLayout}
          style={[isPinned && $accordionRow.pinned, { paddingHorizontal }, contentStyle]}
          {...hiddenUnless(open)}
        >
          {children}
          {open && renderContent?.()}
        </View>
      </Animated.View>
    </View>
  )
}
