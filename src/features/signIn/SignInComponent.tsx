import { type ComponentRef, useEffect, useEffectEvent, useRef } from 'react'
import { Image, ScrollView, type StyleProp, StyleSheet, type TextStyle } from 'react-native'
import { Button } from '@/components/Button'
import { useForm } from '@/components/forms'
import { InlineLink } from '@/components/InlineLink'
import { Link } from '@/components/Link'
import { Notification } from '@/components/Notification'
import { PasswordInput } from '@/components/PasswordInput'
import { Text } from '@/components/Text'
import { FormTextInput, type FormTextInputRef } from '@/components/TextInput'
import { type TxKey, translate } from '@/i18n'
import { shopifyDataSource, WrongCredentialsError } from '@/services/shopify'
import { rewardsAssets } from '@/theme/generated/pictures'
import { spacing } from '@/theme/layout'
import { reportError } from '@/utils/errors'
import { allOf, isRequired, regexFormSchemaPresets } from '@/utils/validation'
import { JoinIncentiveText } from './JoinIncentiveText'
import { $form } from './styles'

type Props = {
  /** Why the last attempt has failed */
  error?: unknown
  onLogin: (email: string, password: string) => Promise<unknown>
  onCreateAccountPress: () => void
  onForgotPassword: () => void
  leadingTextTx?: TxKey
  leadingTextStyle?: StyleProp<TextStyle>
  showJoinIncentives?: boolean
}

const required = (title: TxKey) => isRequired(`${translate(title)} ${translate('errors.required')}`)

const validate = ({ email, password }: { email: string; password: string }) => ({
  email: allOf(regexFormSchemaPresets().email, required('signIn.emailTitle'))(email),
  password: required('signIn.passwordTitle')(password),
})

export function SignInComponent({
  error,
  onLogin,
  onCreateAccountPress,
  onForgotPassword,
  leadingTextTx,
  leadingTextStyle,
  showJoinIncentives,
}: Props) {
  const scroll = useRef<ComponentRef<typeof ScrollView>>(null)
  const password = useRef<FormTextInputRef>(null)
  const form = useForm({
    initialValues: { email: '', password: '' },
    validate,
    onSubmit: (values) => onLogin(values.email, values.password),
  })

  // What the shopper has begun to type stays.
  const prefill = useEffectEvent((email?: string) => {
    if (email && form.isUntouched) form.setField('email', email)
  })
  useEffect(() => {
    shopifyDataSource.persistentStorage.getEmail().then((email) => prefill(email), reportError)
  }, [])

  const hasFailed = error !== undefined
  const isWrongEntry = error instanceof WrongCredentialsError
  useEffect(() => {
    if (hasFailed) scroll.current?.scrollTo({ y: 0 })
  }, [hasFailed])

  return (
    <ScrollView
      ref={scroll}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[$form.content, !leadingTextTx && $signIn.withoutText]}
    >
      {leadingTextTx && (
        <Text
          announced
          center
          tx={leadingTextTx}
          style={[$form.accent, $signIn.leadingText, leadingTextStyle]}
        />
      )}
      {/* It keeps its place while there is nothing to say, so that the fields do not jump. */}
      <Notification type="error" style={[$signIn.banner, !hasFailed && $signIn.clear]}>
        {hasFailed ? translate(isWrongEntry ? 'signIn.incorrectCredentials' : 'errorScreen.title') : ' '}
      </Notification>
      <FormTextInput
        {...form.field('email')}
        titleTx="signIn.emailTitle"
        required
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        autoCompleteType="email"
        returnKeyType="next"
        nextInputFocus={password}
        keyboardConfig={{ enablePreviousNext: true }}
      />
      <PasswordInput
        {...form.field('password')}
        ref={password}
        titleTx="signIn.passwordTitle"
        required
        keyboardConfig={{ enablePreviousNext: true }}
      />
      <Link titleTx="signIn.forgotPassword" underline onPress={onForgotPassword} />
      <Button
        tx="common.signIn"
        disabled={form.isSubmitting}
        loading={form.isSubmitting}
        onPress={form.submit}
        style={$form.button}
      />
      <Text center style={$signIn.joinLine}>
        <Text tx="signIn.notAMember" /> <InlineLink tx="signIn.joinNow" onPress={onCreateAccountPress} />
      </Text>
      {showJoinIncentives && (
        <>
          <Image source={rewardsAssets.memberDiamonds} style={$signIn.diamonds} />
          <JoinIncentiveText />
        </>
      )}
    </ScrollView>
  )
}

const $signIn = StyleSheet.create({
  withoutText: { paddingTop: spacing.extraSmall },
  leadingText: { marginBottom: spacing.extraSmall },
  banner: { paddingVertical: spacing.extraSmall },
  clear: { opacity: 0 },
  joinLine: { marginTop: spacing.large },
  diamonds: { alignSelf: 'center', marginTop: 40, marginBottom: spacing.medium },
})
