import { useRef, useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { Button, FormTextInput, type FormTextInputProps, type FormTextInputRef, Text } from '@/components'
import { useForm } from '@/components/forms'
import { iconRegistry, spacing } from '@/theme'
import type { CustomerRecord } from '@/types'
import { isEqual } from '@/utils/isEqual'
import { formSchema, type ProfileValues } from './formSchema'

type Props = {
  accountInfo?: CustomerRecord
  /** The last save has failed. The values stay for another try. */
  hasError: boolean
  updateAccount: (values: ProfileValues) => Promise<unknown>
}

export function ProfileForm({ accountInfo, hasError, updateAccount }: Props) {
  const lastName = useRef<FormTextInputRef>(null)
  const held: ProfileValues = {
    firstName: accountInfo?.firstName ?? '',
    lastName: accountInfo?.lastName ?? '',
    email: accountInfo?.email ?? '',
  }
  const [initialValues] = useState(held)
  const form = useForm({
    initialValues,
    validate: formSchema,
    onSubmit({ firstName, lastName }) {
      // What the shopper leaves as it was may have been changed elsewhere meanwhile.
      const changes = {
        ...(firstName !== initialValues.firstName && { firstName }),
        ...(lastName !== initialValues.lastName && { lastName }),
      }
      return updateAccount({ ...held, ...changes })
    },
  })
  const hasWrongName = Boolean(form.errorOf('firstName') ?? form.errorOf('lastName'))
  const nameField = (name: 'firstName' | 'lastName'): FormTextInputProps => ({
    ...form.field(name),
    titleTx: `profileForm.inputTitles.${name}`,
    editable: !form.isSubmitting,
    autoCapitalize: 'words',
    autoCorrect: false,
    // A saved name that breaks the rule keeps the button off, which has to be explained too.
    disabledValidateOnTouch:
      form.values[name] === initialValues[name] && !isEqual(form.values, initialValues),
  })

  return (
    <View style={$profile.container}>
      {hasError ? (
        <View style={$profile.failure}>
          <Image source={iconRegistry.sadFace} style={$profile.sadFace} />
          <Text announced center tx="profileForm.errorMessage" />
        </View>
      ) : (
        <>
          <FormTextInput
            {...nameField('firstName')}
            autoCompleteType="given-name"
            returnKeyType="next"
            nextInputFocus={lastName}
          />
          <FormTextInput {...nameField('lastName')} ref={lastName} autoCompleteType="family-name" />
          <FormTextInput
            {...form.field('email')}
            titleTx="profileForm.inputTitles.email"
            keyboardType="email-address"
            editable={false}
            aria-disabled
          />
        </>
      )}
      <Button
        tx={hasError ? 'profileForm.tryAgain' : 'profileForm.updateAccount'}
        disabled={form.isSubmitting || hasWrongName || isEqual(form.values, initialValues)}
        loading={form.isSubmitting}
        onPress={form.submit}
        style={$profile.button}
      />
    </View>
  )
}

const $profile = StyleSheet.create({
  container: { flexGrow: 1, padding: spacing.medium, paddingTop: spacing.extraSmall },
  failure: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.large,
    padding: spacing.large,
  },
  sadFace: { width: 48, height: 48 },
  button: { marginTop: 'auto' },
})
