import { type TxKey, translate } from '@/i18n'
import { allOf, hasLength, hasPattern, isRequired, kCustomerName } from '@/utils/validation'

export const formKeys = {
  firstName: 'firstName',
  email: 'email',
  password: 'password',
  acceptsMarketing: 'acceptsMarketing',
} as const

export type JoinFormValues = { firstName: string; email: string; password: string; acceptsMarketing: boolean }

export const kJoinFormStart: JoinFormValues = {
  firstName: '',
  email: '',
  password: '',
  acceptsMarketing: true,
}

export const kMostPasswordCharacters = 42

const kEmail =
  /^[\w!#$%&'*+\-/=?^`{|}~][\w.!#$%&'*+\-/=?^`{|}~]*[\w!#$%&'*+\-/=?^`{|}~]@[a-z\d.-]+\.[a-z\d]{2,}$/i

const required = (title: TxKey) => isRequired(translate('errors.requiredField', { title: translate(title) }))
const instruction = (name: 'oneLetter' | 'oneNumber' | 'minCharacters' | 'maxCharacters') =>
  translate(`managePassword.instruction.${name}`)

/** The rules of each text field. They differ from those of the other forms on purpose. */
export const generateFormSchema = () => ({
  firstName: allOf(
    required('joinNowForm.inputTitles.firstName'),
    hasPattern(kCustomerName, translate('errors.validationSpecialCharacters')),
  ),
  email: allOf(
    (text) => (text ? hasPattern(kEmail, translate('errors.emailError'))(text) : undefined),
    required('joinNowForm.inputTitles.email'),
  ),
  password: allOf(
    required('joinNowForm.inputTitles.password'),
    hasPattern(/[a-z]/i, instruction('oneLetter')),
    hasPattern(/\d/, instruction('oneNumber')),
    hasLength({ least: 8 }, instruction('minCharacters')),
    hasLength({ most: kMostPasswordCharacters }, instruction('maxCharacters')),
  ),
})

export function validateJoinForm({ firstName, email, password }: JoinFormValues) {
  const schema = generateFormSchema()
  return {
    firstName: schema.firstName(firstName),
    email: schema.email(email),
    password: schema.password(password),
  }
}

/** What the service would refuse without saying why. */
export const checkEmail = (email: string) =>
  /\.\.|.{65}@./.test(email) ? translate('joinNowForm.emailShape') : undefined
