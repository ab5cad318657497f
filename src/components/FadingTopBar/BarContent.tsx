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
  /** An animated view, and the style that brings it in with the bar. */
  FadingView: ComponentType<any>
  $fade: object
  arrowColor: string
}

export const BarContent = ({
  backButtonColor,
  onPressBack,
  title,
  SecondaryComponent,
  FadingView,
  $fade,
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
        <Image source={iconRegistry.arrowBack} style={{ tintColor: arrowColor }} />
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
      renderComponentProp(SecondaryComponent)
    ) : (
      <View style={FadingTopBarStyles.placeholder} />
    )}
  </>
)

const $barContent = StyleSheet.create({ title: { flexShrink: 1 } })
