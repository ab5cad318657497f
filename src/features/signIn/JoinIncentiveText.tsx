import { Text } from '@/components/Text'
import { $form } from './styles'

export const JoinIncentiveText = () => (
  <Text center>
    <Text tx="joinNowForm.incentiveText" />
    <Text tx="joinNowForm.kvoRewards" style={$form.accent} />
    <Text tx="joinNowForm.incentiveText2" />
  </Text>
)
