import { ErrorAlertMessage } from '@/components'
import { translate } from '@/i18n'
import { $program } from './styles'

export const FailureAlert = ({ text = translate('errorScreen.title') }: { text?: string }) => (
  <ErrorAlertMessage title={text} containerStyle={$program.alert} />
)
