import { type ReactNode, useRef } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Button } from '@/components/Button'
import { Checkbox } from '@/components/Checkbox'
import { type FormErrors, useForm } from '@/components/forms'
import { PasswordInput } from '@/components/PasswordInput'
import { FormTextInput, type FormTextInputRef } from '@/components/TextInput'
import { translate } from '@/i18n'
import { colors } from '@/theme/colors'
import { JoinIncentiveText } from './JoinIncentiveText'
import { type JoinFormValues, kJoinFormStart, kMostPasswordCharacters, validateJoinForm } from './joinForm'
import { PasswordAcceptance } from './PasswordAcceptance'
import { PrivacyPolicy } from './PrivacyPolicy'
import { $form } from './styles'

type Props = {
  /** Gives what the service has against single fields. */
  createAccount: (values: JoinFormValues) => Promise<FormErrors<JoinFormValues> | undefined>
  onTermsPress?: () => unknown
  onPrivacyPress?: () => unknown
  /** Follows at the end of the form. */
  children?: ReactNode
}

export function JoinNowForm({ createAccount, onTermsPress, onPrivacyPress, children }: Props) {
  const email = useRef<FormTextInputRef>(null)
  const password = useRef<FormTextInputRef>(null)
  const form = useForm({
    initialValues: kJoinFormStart,
    validate: validateJoinForm,
    onSubmit: async (values): Promise<void> => {
      form.setRefusals((await createAccount(values)) ?? {})
    },
  })
  const { values, isSubmitting } = form
  const hasPasswordErrors = Boolean(form.errorOf('password') && form.touched.password)
  // The list below the field tells of everything but the upper limit and what only the service refuses.
  const isPasswordTooLong = values.password.length > kMostPasswordCharacters
  const passwordRefusal = validateJoinForm(values).password ? undefined : form.errorOf('password')

  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={$form.content}
    >
      <View style={$form.intro}>
        <JoinIncentiveText />
      </View>
      <FormTextInput
        {...form.field('firstName')}
        titleTx="joinNowForm.inputTitles.firstName"
        required
        autoCompleteType="given-name"
        returnKeyType="next"
        nextInputFocus={email}
      />
      <FormTextInput
        {...form.field('email')}
        ref={email}
        titleTx="joinNowForm.inputTitles.email"
        required
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        autoCompleteType="email"
        returnKeyType="next"
        nextInputFocus={password}
      />
      <PasswordInput
        autoCompleteType="new-password"
        {...form.field('password')}
        ref={password}
        titleTx="joinNowForm.inputTitles.password"
        required
        errorsMessage={
          isPasswordTooLong ? translate('managePassword.instruction.maxCharacters') : passwordRefusal
        }
        disabledValidateOnTouch
        textInputStyles={hasPasswordErrors && $joinNowForm.wrongField}
        titleStyles={hasPasswordErrors && $joinNowForm.wrongTitle}
      />
      <PasswordAcceptance password={values.password} hasErrors={hasPasswordErrors} />
      <Checkbox
        checked={values.acceptsMarketing}
        formFieldName="acceptsMarketing"
        onChangeField={form.setField}
        renderLabel={translate('joinNowForm.inputTitles.acceptsMarketing')}
        style={$form.line}
      />
      <Button
        tx="account.joinNow"
        disabled={isSubmitting}
        loading={isSubmitting}
        onPress={form.submit}
        style={$form.button}
      />
      <PrivacyPolicy onTerms={onTermsPress} onPrivacyPolicy={onPrivacyPress} />
      {children}
    </ScrollView>
  )
}

const $joinNowForm = StyleSheet.create({
  wrongField: { borderColor: colors.textError },
  wrongTitle: { color: colors.textError },
})
