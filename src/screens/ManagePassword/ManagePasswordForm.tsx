import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button, type FormTextInputRef, Link, PasswordInput, Text, WriteFailure } from '@/components'
import { useForm } from '@/components/forms'
import { PasswordAcceptance } from '@/features/signIn'
import { ScreenName, useAppNavigation } from '@/navigation'
import { updatePassword } from '@/store/account/accountActionFunctions'
import { StoreFlag, useStoreFlag } from '@/store/flags'
import { useAppDispatch } from '@/store/store'
import { spacing } from '@/theme'
import { useAttempt, useIsMounted } from '@/utils'
import { formSchema, initialValues } from './formSchema'

export function ManagePasswordForm({ navigateToAccount }: { navigateToAccount: () => void }) {
  const dispatch = useAppDispatch()
  const { push } = useAppNavigation()
  const [, setIsUpdated] = useStoreFlag(StoreFlag.UPDATED_PASSWORD)
  const { attempt, hasFailed } = useAttempt()
  const isOpen = useIsMounted()
  const newPassword = useRef<FormTextInputRef>(null)
  const confirmation = useRef<FormTextInputRef>(null)

  const change = async (values: typeof initialValues) => {
    if (!(await updatePassword(dispatch, values.currentPassword, values.newPassword))) return false
    setIsUpdated(true)
    if (isOpen.current) navigateToAccount()
    return true
  }
  const form = useForm({
    initialValues,
    validate: formSchema,
    onSubmit: (values) => attempt(() => change(values)),
  })

  return (
    <View style={$managePassword.container}>
      <PasswordInput
        {...form.field('currentPassword')}
        titleTx="managePassword.currentPassword"
        required
        autoCompleteType="current-password"
        returnKeyType="next"
        nextInputFocus={newPassword}
      />
      <Link
        titleTx="signIn.forgotPassword"
        underline
        onPress={() => push(ScreenName.ForgotPassword)}
        style={$managePassword.link}
      />
      <PasswordInput
        {...form.field('newPassword')}
        ref={newPassword}
        titleTx="managePassword.newPassword"
        required
        autoCompleteType="new-password"
        returnKeyType="next"
        nextInputFocus={confirmation}
      />
      <PasswordAcceptance
        password={form.values.newPassword}
        hasErrors={Boolean(form.touched.newPassword && form.errorOf('newPassword'))}
      />
      <PasswordInput
        {...form.field('confirmation')}
        ref={confirmation}
        titleTx="managePassword.confirmNewPassword"
        required
        autoCompleteType="new-password"
        containerStyles={$managePassword.confirmation}
      />
      <View style={$managePassword.bottom}>
        {hasFailed && (
          <>
            <WriteFailure />
            <Text type="bodySm" secondary tx="managePassword.failureHint" />
          </>
        )}
        <Button
          tx="managePassword.updatePassword"
          disabled={!form.isValid}
          loading={form.isSubmitting}
          onPress={form.submit}
        />
      </View>
    </View>
  )
}

const $managePassword = StyleSheet.create({
  container: { flexGrow: 1, padding: spacing.medium, paddingTop: spacing.extraSmall },
  link: { marginBottom: spacing.extraSmall },
  confirmation: { marginTop: spacing.large },
  bottom: { gap: spacing.medium, marginTop: 'auto' },
})
