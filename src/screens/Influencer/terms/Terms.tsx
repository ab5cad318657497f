import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button, Text, WriteFailure } from '@/components'
import { useForm } from '@/components/forms'
import { translate } from '@/i18n'
import { influencerDataSource, type Member } from '@/services/ambassador'
import { colors, spacing } from '@/theme'
import { reportError } from '@/utils/errors'
import { createWriter } from '@/utils/writer'
import { Heading, TermsCheckbox } from '../parts'
import type { Program } from '../useInfluencerEnrollment'

type Props = { member: Member; program: Program }

const accept = createWriter()

/** Stands before the sections of a member who has yet to accept the terms for cash commissions. */
export function Terms({ member, program: { readEnrollment, changeEnrollment } }: Props) {
  const [hasFailed, setHasFailed] = useState(false)
  const form = useForm({
    initialValues: { terms: false },
    validate: ({ terms }) => (terms ? {} : { terms: translate('influencer.terms.error') }),
    onSubmit() {
      setHasFailed(false)
      const acceptance = accept<true>(
        () => influencerDataSource.updateInfluencerTerms(member).then(() => true),
        async () => (await readEnrollment())?.cashTermsOfUse || undefined,
      )
      return acceptance.then(
        () => changeEnrollment(() => ({ cashTermsOfUse: true })),
        (error) => {
          reportError(error)
          setHasFailed(true)
        },
      )
    },
  })
  const mistake = form.isUntouched ? undefined : form.errorOf('terms')

  return (
    <View style={$terms.panel}>
      <Heading tx="influencer.terms.title" />
      <Text tx="influencer.terms.subtitle" />
      <Text tx="influencer.terms.content" />
      <TermsCheckbox
        textTx="influencer.terms.check"
        linkTx="influencer.terms.link"
        checked={form.values.terms}
        onChange={(checked) => form.setField('terms', checked)}
      />
      {(mistake || hasFailed) && <WriteFailure text={mistake ?? translate('influencer.terms.APIerror')} />}
      <Button tx="influencer.terms.done" loading={form.isSubmitting} onPress={form.submit} />
    </View>
  )
}

const $terms = StyleSheet.create({
  panel: {
    gap: spacing.medium,
    marginTop: spacing.extraLarge,
    paddingHorizontal: spacing.medium,
    paddingVertical: spacing.large,
    backgroundColor: colors.systemBackgroundBox,
  },
})
