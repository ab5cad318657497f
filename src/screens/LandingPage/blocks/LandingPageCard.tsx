import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { Text, Touchable } from '@/components'
import { useAppNavigation } from '@/navigation'
import { Photo } from '@/platform/photo'
import { colors, spacing } from '@/theme'
import { KvoError, type LandingCardItem, LandingPageCardShape } from '@/types'
import { reportError } from '@/utils/errors'

type Props = LandingCardItem & {
  containerStyle?: StyleProp<ViewStyle>
  titleStyle?: StyleProp<TextStyle>
  subtitleStyle?: StyleProp<TextStyle>
  /** For a card that has a title or a subtitle */
  textMarginStyle?: StyleProp<ViewStyle>
}

export function LandingPageCard({
  id,
  cardShape,
  image,
  title,
  subtitle,
  destination,
  containerStyle,
  titleStyle,
  subtitleStyle,
  textMarginStyle,
}: Props) {
  const { push } = useAppNavigation()
  const route = destination?.appRoute

  const openDestination = () => {
    if (!route) return
    try {
      push(route)
    } catch (cause) {
      const message = 'Could not navigate to destination'
      reportError(new KvoError('LandingPageCard', { message, cause, extras: { id, route } }))
    }
  }

  return (
    <Touchable activeOpacity={route ? undefined : 1} onPress={openDestination} style={containerStyle}>
      <View
        style={[$landingPageCard.box, cardShape === LandingPageCardShape.Round && $landingPageCard.round]}
      >
        {image && <Photo uri={image.uri} style={StyleSheet.absoluteFill} />}
      </View>
      {title || subtitle ? (
        <View style={[$landingPageCard.texts, textMarginStyle]}>
          {title ? (
            <Text
              type="bodySmMedium"
              center
              preferred
              uppercase
              allowFontScaling={false}
              text={title}
              style={titleStyle}
            />
          ) : null}
          {subtitle ? (
            <Text type="bodySm" center allowFontScaling={false} text={subtitle} style={subtitleStyle} />
          ) : null}
        </View>
      ) : null}
    </Touchable>
  )
}

const $landingPageCard = StyleSheet.create({
  box: { aspectRatio: 1, overflow: 'hidden', backgroundColor: colors.systemBackgroundSecondary },
  round: { borderRadius: 999 },
  texts: { marginTop: spacing.extraSmall },
})
