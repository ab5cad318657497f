import { useRef, useState } from 'react'
import { Keyboard, View } from 'react-native'
import { Switch } from '@/components/Switch'
import { Text } from '@/components/Text'
import { FormTextInput, type FormTextInputProps, type FormTextInputRef } from '@/components/TextInput'
import { translate } from '@/i18n'
import { addressHints } from '@/platform/autofill'
import { dialedNumber } from '@/utils/text'
import { AddressFormPickerInput } from './AddressFormPickerInput'
import { AddressLocationPicker } from './AddressLocationPicker'
import { isAbroad, kCountry } from './addressFormSchema'
import { $addressForm } from './styles'
import type { AddressFormState } from './useAddressForm'

const kTextFields = {
  firstName: {
    titleTx: 'addressForm.inputTitles.firstName',
    autoCompleteType: 'given-name',
    returnKeyType: 'next',
  },
  lastName: {
    titleTx: 'addressForm.inputTitles.lastName',
    autoCompleteType: 'family-name',
    returnKeyType: 'next',
  },
  address1: {
    titleTx: 'addressForm.inputTitles.address1',
    autoCompleteType: addressHints.address1,
    returnKeyType: 'next',
  },
  address2: {
    titleTx: 'addressForm.inputTitles.address2',
    autoCompleteType: addressHints.address2,
    returnKeyType: 'next',
    required: false,
  },
  city: {
    titleTx: 'addressForm.inputTitles.city',
    autoCompleteType: addressHints.city,
    returnKeyType: 'done',
  },
  stateCode: { titleTx: 'addressForm.inputTitles.state' },
  postalCode: {
    titleTx: 'addressForm.inputTitles.zip',
    autoCompleteType: 'postal-code',
    keyboardType: 'number-pad',
  },
  phone: {
    titleTx: 'addressForm.inputTitles.phoneNumber',
    autoCompleteType: 'tel',
    keyboardType: 'phone-pad',
  },
} satisfies Record<string, FormTextInputProps>

export function AddressForm({ form }: { form: AddressFormState }) {
  const lastName = useRef<FormTextInputRef>(null)
  const address1 = useRef<FormTextInputRef>(null)
  const address2 = useRef<FormTextInputRef>(null)
  const city = useRef<FormTextInputRef>(null)
  const [isChoosingState, setIsChoosingState] = useState(false)
  const { stateCode, countryCode, preferred } = form.values
  const isForeign = isAbroad(form.values)

  const textField = (name: keyof typeof kTextFields): FormTextInputProps => ({
    ...form.field(name),
    touched: form.isTold(name),
    required: true,
    autoCapitalize: 'words',
    autoCorrect: false,
    containerStyles: $addressForm.field,
    onBlur: () => form.leave(name),
    ...kTextFields[name],
  })
  // Other countries have letters in their postal codes, no dash after the fifth, and phone numbers of any length.
  const foreignZip: FormTextInputProps = {
    keyboardType: 'default',
    onChangeText: (text) => form.setField('postalCode', text),
  }
  const foreignPhone: FormTextInputProps = {
    onChangeText: (text) => form.setField('phone', dialedNumber(text)),
  }
  const chooseState = () => {
    Keyboard.dismiss()
    setIsChoosingState(true)
  }
  const closeStates = () => {
    form.leave('stateCode')
    setIsChoosingState(false)
  }

  return (
    <View style={$addressForm.container}>
      <FormTextInput {...textField('firstName')} nextInputFocus={lastName} />
      <FormTextInput {...textField('lastName')} ref={lastName} nextInputFocus={address1} />
      <FormTextInput {...textField('address1')} ref={address1} nextInputFocus={address2} />
      <FormTextInput {...textField('address2')} ref={address2} nextInputFocus={city} />
      <FormTextInput {...textField('city')} ref={city} />
      <View style={$addressForm.halves}>
        {isForeign ? (
          <View style={$addressForm.half}>
            <FormTextInput {...textField('stateCode')} />
          </View>
        ) : (
          <AddressFormPickerInput
            title={translate('addressForm.inputTitles.state')}
            value={stateCode}
            error={form.isTold('stateCode') ? form.errorOf('stateCode') : undefined}
            accessibilityLabel={translate('a11y.formLabels.state', { value: stateCode })}
            onPress={chooseState}
            containerStyle={$addressForm.half}
          />
        )}
        <View style={$addressForm.half}>
          <FormTextInput {...textField('postalCode')} {...(isForeign && foreignZip)} />
        </View>
      </View>
      <AddressFormPickerInput
        title={translate('addressForm.inputTitles.country')}
        value={isForeign ? countryCode : kCountry.label}
      />
      <FormTextInput {...textField('phone')} {...(isForeign && foreignPhone)} />
      <View style={$addressForm.switchRow}>
        <Text tx="addressForm.setAsDefault" />
        <Switch
          accessibilityLabelTx="addressForm.setAsDefault"
          value={preferred}
          // The service knows no way back: another address has to become the default.
          disabled={form.initialValues.preferred}
          onValueChange={form.setPreferred}
        />
      </View>
      <AddressLocationPicker
        visible={isChoosingState}
        selectedValue={stateCode}
        onChange={(code) => form.setField('stateCode', code)}
        onClose={closeStates}
      />
    </View>
  )
}
