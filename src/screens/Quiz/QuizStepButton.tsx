import { StyleSheet } from 'react-native'
import { Button, ButtonType } from '@/components'
import { colors } from '@/theme'

type Props = { action: 'next' | 'save' | 'skip'; disabled: boolean; loading: boolean; onPress: () => void }

export function QuizStepButton({ action, disabled, loading, onPress }: Props) {
  const tx = `a11y.quiz.${action}` as const
  const look = action === 'skip' ? kSkipLook : { disabled: disabled || loading }
  return <Button {...look} tx={tx} accessibilityTx={tx} loading={loading} onPress={onPress} />
}

const { $skip } = StyleSheet.create({ $skip: { borderColor: colors.transparent } })
const kSkipLook = { type: ButtonType.secondary, style: $skip, pressedStyle: $skip }
