import { InlineLink } from '@/components/InlineLink'
import { Text } from '@/components/Text'
import { type TxKey, translate } from '@/i18n'
import { ModalName } from '@/navigation/names'
import { useAppNavigation } from '@/navigation/useAppNavigation'
import { noop } from '@/utils/async'
import { $form } from './styles'

type Props = { onTerms?: () => unknown; onPrivacyPolicy?: () => unknown }

/** What the shopper agrees to by joining. */
export function PrivacyPolicy({ onTerms, onPrivacyPolicy }: Props) {
  const { showModal } = useAppNavigation()
  const show = (tx: TxKey, uri: string) => () =>
    showModal(ModalName.WebView, { title: translate(tx), uri }).catch(noop)
  const openTerms = onTerms ?? show('common.termsOfService', '/policies/terms-of-service')
  const openPolicy = onPrivacyPolicy ?? show('common.privacyPolicy', '/policies/privacy-policy')
  const policyLink = (
    <InlineLink type="bodySm" secondary tx="common.privacyPolicy" onPress={() => openPolicy()} />
  )
  return (
    <Text type="bodySm" secondary center style={$form.line}>
      {translate('joinNowForm.acceptPolicy')}
      <InlineLink type="bodySm" secondary tx="common.termsOfService" onPress={() => openTerms()} />
      {translate('joinNowForm.and')}
      {policyLink}
      {translate('joinNowForm.caResidents')}
      {policyLink}
      {translate('joinNowForm.caResidentsContd')}
    </Text>
  )
}
