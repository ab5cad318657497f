import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
} from 'react-native'
import Animated from 'react-native-reanimated'
import { iconRegistry } from '@/theme/generated/pictures'
import { timing } from '@/theme/layout'
import { Text } from '../Text'
import { $accordionRow } from './styles'

export type AccordionMarkProps = {
  /** "arrow" turns, "image" has a picture for each state; anything else is a plus and a minus. */
  iconFormat?: 'arrow' | 'image' | (string & {})
  arrowIconImage?: ImageSourcePropType
  arrowIconStyle?: StyleProp<ImageStyle>
  arrowIconOpenStyle?: StyleProp<ImageStyle>
  /** How far the arrow is turned when open and when closed. */
  arrowRange?: readonly [open: string, closed: string]
  /** Milliseconds of the arrow's turn */
  animationDuration?: number
  openIconImage?: ImageSourcePropType
  closedIconImage?: ImageSourcePropType
  openIconStyle?: StyleProp<ImageStyle>
  closedIconStyle?: StyleProp<ImageStyle>
  plusMinusStyle?: StyleProp<TextStyle>
}

/** What shows at the end of a row's header whether the row is open. */
export function AccordionMark({ open, ...look }: AccordionMarkProps & { open: boolean }) {
  const { iconFormat, openIconImage, closedIconImage } = look
  if (iconFormat === 'arrow') return <Arrow open={open} {...look} />
  if (iconFormat === 'image' && (openIconImage || closedIconImage)) {
    const source = open ? openIconImage : closedIconImage
    const style = open ? look.openIconStyle : look.closedIconStyle
    return source && <Image source={source} resizeMode="contain" style={[$accordionRow.image, style]} />
  }
  return <Text style={[$accordionRow.plusMinus, look.plusMinusStyle]}>{open ? '–' : '+'}</Text>
}

function Arrow({
  open,
  arrowIconImage = iconRegistry.arrowDown,
  arrowIconStyle,
  arrowIconOpenStyle,
  arrowRange: [openTurn, closedTurn] = ['-90deg', '90deg'],
  animationDuration,
}: AccordionMarkProps & { open: boolean }) {
  const $turn = {
    transform: [{ rotate: open ? openTurn : closedTurn }],
    transitionProperty: 'transform' as const,
    transitionDuration: animationDuration || timing.quickest,
  }
  return (
    <Animated.View style={$turn}>
      <Image
        source={arrowIconImage}
        resizeMode="contain"
        style={[$accordionRow.arrow, arrowIconStyle, open && arrowIconOpenStyle]}
      />
    </Animated.View>
  )
}
