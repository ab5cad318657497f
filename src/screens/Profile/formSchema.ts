import { type TxKey, translate } from '@/i18n'
import { allOf, hasPattern, isRequired, kCustomerName } from '@/utils'

export type ProfileValues = { firstName: string; lastName: string; email: string }

const required = (title: TxKey) => isRequired(translate('errors.requiredField', { title: translate(title) }))

/** The e-mail address cannot be changed here, so nothing about it may keep a name from being saved. */
export function formSchema({ firstName, lastName }: ProfileValues) {
  const isName = hasPattern(kCustomerName, translate('errors.validationSpecialCharacters'))
  return {
    firstName: allOf(required('profileForm.inputTitles.firstName'), isName)(firstName),
    lastName: isName(lastName || undefined),
  }
}
