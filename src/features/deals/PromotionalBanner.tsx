import {
  type AccessibilityProps,
  Image,
  type ImageSourcePropType,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native'
import {
  type ComponentProp,
  renderComponentProp,
  renderComponentPropWithProps,
} from '@/components/renderComponentProp'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { iconRegistry } from '@/theme/generated/pictures'
import { $promotionalBanner } from './styles'

type BodyProps = { text?: string }

type Props = AccessibilityProps &
  BodyProps & {
    icon?: ImageSourcePropType
    BodyComponent?: ComponentProp<BodyProps>
    CTAComponent?: ComponentProp
    /** Makes the whole banner one button. */
    onPress?: () => void
    containerStyle?: StyleProp<ViewStyle>
  }

/** An offer in one row: an icon, what is offered, and the way to take it. */
export function PromotionalBanner({
  icon,
  text,
  BodyComponent = DefaultBody,
  CTAComponent = DefaultCTA,
  onPress,
  containerStyle,
  ...accessibility
}: Props) {
  const row = { ...accessibility, style: [$promotionalBanner.container, containerStyle] }
  const content = (
    <>
      {icon !== undefined && <Image source={icon} style={$promotionalBanner.icon} />}
      <View style={$promotionalBanner.body}>{renderComponentPropWithProps(BodyComponent, { text })}</View>
      {renderComponentProp(CTAComponent)}
    </>
  )
  if (!onPress) return <View {...row}>{content}</View>
  return (
    <Touchable {...row} onPress={() => onPress()}>
      {content}
    </Touchable>
  )
}

const DefaultBody = ({ text }: BodyProps) => <Text type="bodySm" text={text} />

const DefaultCTA = () => <Image source={iconRegistry.arrowRight} style={$promotionalBanner.icon} />
