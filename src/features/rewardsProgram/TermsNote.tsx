import { InlineLink, type InlineLinkProps } from '@/components/InlineLink'
import { Text } from '@/components/Text'
import { translate } from '@/i18n'

/** The footnote to which the asterisks of the program's promises lead. */
export const TermsNote = (link: Pick<InlineLinkProps, 'to' | 'state' | 'onPress'>) => (
  <Text type="caption" secondary>
    *<InlineLink type="caption" secondary tx="rewardsActivities.disclaimer.terms" {...link} />{' '}
    {translate('rewardsActivities.disclaimer.ln2')}
  </Text>
)
