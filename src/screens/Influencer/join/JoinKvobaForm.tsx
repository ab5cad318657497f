import { StyleSheet, View } from 'react-native'
import { Button, Text, useScreenScroll, WriteFailure } from '@/components'
import { useForm } from '@/components/forms'
import { renderInOrder } from '@/components/renderInOrder'
import { colors, spacing } from '@/theme'
import type { SocialLink } from '@/types'
import { reportError } from '@/utils/errors'
import { Heading, TermsCheckbox, TextAction } from '../parts'
import { availableOptions, SocialFields } from '../social'
import { completeRows, joinNowFormInitialValues, joinRefusal, kEmptyRow, validateJoinForm } from './joinForm'

type Props = { createEnrollment: (socialLinks: SocialLink[]) => Promise<unknown> }

export function JoinKvobaForm({ createEnrollment }: Props) {
  const { scrollToStart } = useScreenScroll()
  const form = useForm({
    initialValues: joinNowFormInitialValues,
    validate: validateJoinForm,
    onSubmit: ({ socialAccount }): Promise<void> =>
      createEnrollment(completeRows(socialAccount)).then(
        () => scrollToStart({ animated: false }),
        (failure) => {
          reportError(failure)
          form.setFormRefusal(joinRefusal(failure, socialAccount))
        },
      ),
  })
  const { values, formRefusal, isSubmitting } = form
  const rows = values.socialAccount
  const refusedRow = rows.findIndex(({ channel }) => channel === formRefusal?.about)
  const termsMistake = form.touched.termsOfUse ? form.errorOf('termsOfUse') : undefined
  const banner = termsMistake ?? (refusedRow < 0 ? formRefusal?.message : undefined)

  return (
    <View style={$joinForm.box}>
      <View style={$joinForm.intro}>
        <Heading center tx="influencer.joinNow.title" />
        <Text center tx="influencer.joinNow.subtitle" />
      </View>
      {renderInOrder(rows, ({ channel }, index) => (
        <>
          {index > 0 && <View style={$joinForm.divider} />}
          <SocialFields
            channel={form.field(`socialAccount.${index}.channel`)}
            link={form.field(`socialAccount.${index}.link`)}
            options={availableOptions(channel, rows)}
          />
          {index === refusedRow && <WriteFailure text={formRefusal?.message} />}
        </>
      ))}
      <TextAction
        tx="influencer.joinNow.addAnother"
        onPress={() => form.setField('socialAccount', [...rows, kEmptyRow])}
      />
      <TermsCheckbox
        textTx="influencer.joinNow.form.inputTitles.termOfUseText"
        linkTx="influencer.joinNow.form.inputTitles.termOfUseLink"
        checked={values.termsOfUse}
        onChange={(checked) => form.setField('termsOfUse', checked)}
      />
      {banner ? <WriteFailure text={banner} /> : null}
      <Button
        tx="influencer.joinNow.joinNow"
        disabled={isSubmitting}
        loading={isSubmitting}
        onPress={form.submit}
      />
    </View>
  )
}

const $joinForm = StyleSheet.create({
  box: {
    gap: spacing.medium,
    paddingHorizontal: spacing.medium,
    paddingVertical: spacing.extraLarge,
    backgroundColor: colors.systemBackgroundBox,
  },
  intro: { gap: spacing.extraSmall, marginBottom: spacing.extraSmall },
  divider: { height: 1, marginVertical: spacing.tiny, backgroundColor: colors.bordersPrimary },
})
