import { View } from 'react-native'
import { Button } from '@/components/Button'
import { useForm } from '@/components/forms'
import { Notification } from '@/components/Notification'
import { Text } from '@/components/Text'
import { FormTextInput } from '@/components/TextInput'
import { reportError } from '@/utils/errors'
import { regexFormSchemaPresets } from '@/utils/validation'
import { $form } from './styles'

type Props = {
  userEmail: string
  forgotPassword: (email: string) => Promise<void>
  onSaveEmail: (email: string) => void
  errorMessage?: string
}

const validate = ({ email }: { email: string }) => ({ email: regexFormSchemaPresets().email(email) })

export function ResetPasswordEnterEmail({ userEmail, forgotPassword, onSaveEmail, errorMessage }: Props) {
  const form = useForm({
    initialValues: { email: userEmail },
    validate,
    onSubmit: ({ email }) => forgotPassword(email).then(() => onSaveEmail(email), reportError),
  })
  return (
    <View style={$form.content}>
      <Text center tx="managePassword.reset.enterYourEmail" style={$form.intro} />
      {errorMessage && (
        <Notification type="error" style={$form.line}>
          {errorMessage}
        </Notification>
      )}
      <FormTextInput
        {...form.field('email')}
        titleTx="signIn.emailTitle"
        required
        keyboardType="email-address"
        autoCapitalize="none"
        autoCompleteType="email"
      />
      <Button
        tx="managePassword.reset.submit"
        disabled={!form.isValid}
        onPress={form.submit}
        style={$form.next}
      />
    </View>
  )
}
