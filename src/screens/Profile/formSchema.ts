import { type TxKey, translate } from '@/i18n'
import { allOf, hasPattern, isRequired, kCustomerName, regexFormSchemaPresets } from '@/utils'

export type ProfileValues = { firstName: string; lastName: string; email: string }

const required = (title: TxKey) => isRequired(`${translate(title)} field ${translate('errors.required')}`)

export function formSchema({ firstName, lastName, email }: ProfileValues) {
  const isName = hasPattern(kCustomerName, translate('errors.validationSpecialCharacters'))
  return {
    firstName: allOf(required('profileForm.inputTitles.firstName'), isName)(firstName),
    lastName: isName(lastName || undefined),
    email: allOf(required('joinNowForm.inputTitles.email'), regexFormSchemaPresets().email)(email),
  }
}
