import { Image, StyleSheet, View } from 'react-native'
import { Text } from '@/components/Text'
import { type TxKey, translate } from '@/i18n'
import { colors } from '@/theme/colors'
import { iconRegistry } from '@/theme/generated/pictures'
import { spacing } from '@/theme/layout'
import { typography } from '@/theme/typography'

const kLines: [tx: TxKey, pattern: RegExp][] = [
  ['managePassword.instruction.oneLetter', /[a-z]/i],
  ['managePassword.instruction.oneNumber', /\d/],
  ['managePassword.instruction.minCharacters', /[a-z\d!#$%&*.?@]{8}/i],
]

/** What a new password needs, ticked off while it is typed. What keeps one from being taken is read out. */
export const PasswordAcceptance = ({ password, hasErrors }: { password: string; hasErrors: boolean }) => (
  <View style={$passwordAcceptance.container}>
    {kLines.map(([tx, pattern]) => {
      const isMet = pattern.test(password)
      const missing = hasErrors ? iconRegistry.activeStepperError : iconRegistry.activeStepper
      return (
        <View key={tx} style={$passwordAcceptance.line}>
          <Image
            source={isMet ? iconRegistry.activeStepperValidated : missing}
            accessibilityLabel={translate(isMet ? 'a11y.passwordRule.met' : 'a11y.passwordRule.missing')}
            style={$passwordAcceptance.icon}
          />
          <Text
            announced={hasErrors && !isMet}
            type="bodySm"
            secondary
            tx={tx}
            style={[isMet && $passwordAcceptance.met, hasErrors && $passwordAcceptance.wrong]}
          />
        </View>
      )
    })}
  </View>
)

const $passwordAcceptance = StyleSheet.create({
  container: { gap: spacing.tiny },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.extraSmall },
  icon: { width: 16, height: 16 },
  met: { ...typography.bodySmMedium, color: colors.textSuccess },
  wrong: { ...typography.bodySmMedium, color: colors.textError },
})
