import type { ComponentType } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { translate } from '@/i18n'
import { iconRegistry } from '@/theme/generated/pictures'
import { type ComponentProp, renderComponentProp } from '../renderComponentProp'
import { Text } from '../Text'
import { Touchable } from '../Touchable'
import { FadingTopBarStyles } from './styles'

export type FadingTopBarProps<Scroll> = {
  /** How far the content has been scrolled; the bar fades in over the first 200 points. */
  scrollY?: Scroll
  /** The bar is fully shown, whatever the scroll. */
  alwaysVisible?: boolean
  /** "white" is for the top of a dark picture: the arrow turns black as the bar appears. */
  backButtonColor?: 'black' | 'white'
  onPressBack?: () => void
  title?: string
  SecondaryComponent?: ComponentProp
}

type Props = Omit<FadingTopBarProps<never>, 'scrollY' | 'alwaysVisible'> & {
  /** An animated view, and the styles that bring it in with the bar and take it away. */
  FadingView: ComponentType<any>
  $fade: object
  $fadeOut: object
  arrowColor: string
}

export const BarContent = ({
  backButtonColor,
  onPressBack,
  title,
  SecondaryComponent,
  FadingView,
  $fade,
  $fadeOut,
  arrowColor,
}: Props) => (
  <>
    <Touchable
      activeOpacity={0.5}
      hitSlop="auto"
      accessibilityLabel={translate('a11y.ui.goBack')}
      onPress={() => onPressBack?.()}
    >
      {backButtonColor === 'white' ? (
        <>
          <Image source={iconRegistry.arrowBack} style={{ tintColor: '#FFFFFF' }} />
          <FadingView style={[StyleSheet.absoluteFill, $fade]}>
            <Image source={iconRegistry.arrowBack} style={{ tintColor: '#000000' }} />
          </FadingView>
        </>
      ) : (
        <>
          <FadingView style={[$barContent.iconGround, { left: -kGroundEdge }, $fadeOut]} />
          <Image source={iconRegistry.arrowBack} style={{ tintColor: arrowColor }} />
        </>
      )}
    </Touchable>
    {title ? (
      <FadingView style={[$barContent.title, $fade]}>
        <Text
          type="subtitle"
          numberOfLines={1}
          // More does not fit the bar.
          maxFontSizeMultiplier={1.3}
          style={FadingTopBarStyles.title}
          text={title}
        />
      </FadingView>
    ) : (
      <View style={FadingTopBarStyles.placeholder} />
    )}
    {SecondaryComponent ? (
      <View>
        <FadingView style={[$barContent.iconGround, { right: -kGroundEdge }, $fadeOut]} />
        {renderComponentProp(SecondaryComponent)}
      </View>
    ) : (
      <View style={FadingTopBarStyles.placeholder} />
    )}
  </>
)

const kGroundEdge = 8

const $barContent = StyleSheet.create({
  title: { flexShrink: 1 },
  // As the ground of the pictures: seen only where something dark would hide the icon.
  iconGround: {
    position: 'absolute',
    bottom: -kGroundEdge,
    width: 40,
    height: 40,
    borderRadius: 20,
    backgroundColor: '#F2F2F2B3',
  },
})
