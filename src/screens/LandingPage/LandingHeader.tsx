import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components'
import { Photo } from '@/platform/photo'
import { colors, spacing } from '@/theme'
import type { LandingHeaderData } from '@/types'
import { getSecondsRemaining } from './countdown'
import { SaleCountdown } from './SaleCountdown'

export function LandingHeader({
  backgroundImage,
  textColor,
  textPrimary,
  textSecondary,
  saleEndDate,
}: LandingHeaderData) {
  const [hasEnded, setHasEnded] = useState(() => getSecondsRemaining(saleEndDate) < 0)
  if (!textPrimary && !textSecondary && !saleEndDate) return null

  const color = textColor ?? (backgroundImage ? colors.systemBackgroundPrimary : colors.textPrimary)
  return (
    <View style={[$landingHeader.container, backgroundImage && $landingHeader.withImage]}>
      {backgroundImage && (
        <View style={StyleSheet.absoluteFill}>
          <Photo uri={backgroundImage.uri} />
        </View>
      )}
      {hasEnded ? (
        <Text type="subtitleSemiBold" center tx="landings.header.saleEnded" style={{ color }} />
      ) : (
        <>
          {textPrimary ? (
            <Text
              type="subtitleSemiBold"
              center
              accessibilityRole="header"
              text={textPrimary}
              style={{ color }}
            />
          ) : null}
          {textSecondary ? <Text type="subtitle" center text={textSecondary} style={{ color }} /> : null}
          {saleEndDate && (
            <SaleCountdown saleEndDate={saleEndDate} color={color} onEnd={() => setHasEnded(true)} />
          )}
        </>
      )}
    </View>
  )
}

const $landingHeader = StyleSheet.create({
  container: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.extraSmall,
    padding: spacing.medium,
  },
  withImage: { minHeight: 200, backgroundColor: colors.productImageOverlay },
})
