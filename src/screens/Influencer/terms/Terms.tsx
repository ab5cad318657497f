import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button, Text, WriteFailure } from '@/components'
import { useForm } from '@/components/forms'
import { translate } from '@/i18n'
import { influencerDataSource } from '@/services/ambassador'
import { createCustomerWriter } from '@/store/customerAction'
import { colors, spacing } from '@/theme'
import { reportError } from '@/utils/errors'
import { Heading, TermsCheckbox } from '../parts'
import type { Program } from '../useInfluencerEnrollment'

const accept = createCustomerWriter()

/** Stands before the sections of a member who has yet to accept the terms for cash commissions. */
export function Terms({ program }: { program: Program }) {
  const [hasFailed, setHasFailed] = useState(false)
  const form = useForm({
    initialValues: { terms: false },
    validate: ({ terms }) => (terms ? {} : { terms: translate('influencer.terms.error') }),
    onSubmit() {
      setHasFailed(false)
      const acceptance = program.changeEnrollment(
        (member) =>
          accept<true>(
            () => influencerDataSource.updateInfluencerTerms(member).then(() => true),
            async () => (await influencerDataSource.fetchEnrollment(member))?.cashTermsOfUse || undefined,
          ),
        () => ({ cashTermsOfUse: true }),
      )
      return acceptance.catch((error) => {
        reportError(error)
        setHasFailed(true)
      })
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
