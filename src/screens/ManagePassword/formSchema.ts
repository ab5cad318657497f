import { translate } from '@/i18n'
import { isRequired, regexFormSchemaPresets } from '@/utils'

export const initialValues = { currentPassword: '', newPassword: '', confirmation: '' }

export function formSchema({ currentPassword, newPassword, confirmation }: typeof initialValues) {
  const { accountPassword } = regexFormSchemaPresets()
  return {
    currentPassword: isRequired(
      translate('errors.requiredPassword', { title: translate('managePassword.currentPassword') }),
    )(currentPassword),
    newPassword: accountPassword(translate('managePassword.newPassword'))(newPassword),
    confirmation:
      confirmation === newPassword
        ? accountPassword(translate('managePassword.confirmNewPassword'))(confirmation)
        : translate('managePassword.confirmPasswordError'),
  }
}
