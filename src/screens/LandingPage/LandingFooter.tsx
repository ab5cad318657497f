import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Button, ButtonType, Text } from '@/components'
import { useAppNavigation } from '@/navigation'
import { spacing, typography } from '@/theme'
import type { LandingFooterData } from '@/types'

export function LandingFooter({ body, cta, style }: LandingFooterData & { style?: StyleProp<ViewStyle> }) {
  const { push } = useAppNavigation()
  return (
    <View style={[$landingFooter.container, style]}>
      <Text type="h3" center text={body} style={$landingFooter.body} />
      {cta && <Button type={ButtonType.secondary} text={cta.title} onPress={() => push(cta.href)} />}
    </View>
  )
}

const $landingFooter = StyleSheet.create({
  container: { gap: spacing.large, marginBottom: spacing.huge, paddingHorizontal: spacing.massive },
  body: { minHeight: typography.h3.lineHeight },
})
