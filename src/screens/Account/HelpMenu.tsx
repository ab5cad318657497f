import { showOneTrustPreferences } from '@/analytics'
import { type MenuItem, MenuList } from '@/components'
import { translate } from '@/i18n'
import { ScreenName } from '@/navigation'
import { useUrlConfigCms } from '@/services/dato'
import { pageEntry } from './pageEntry'

export function HelpMenu() {
  const { value: urls } = useUrlConfigCms()
  const items: MenuItem[] = [
    { name: 'contact', title: translate('menus.help.contact'), destination: ScreenName.ContactUs },
    ...pageEntry('menus.help.faq', urls?.webFaqUrl),
    ...pageEntry('menus.help.termsOfService', urls?.termsOfServiceUrl),
    ...pageEntry('menus.help.privacyPolicy', urls?.privacyPolicyUrl),
    ...pageEntry('menus.help.shippingPolicy', urls?.shippingPolicyUrl),
    ...pageEntry('menus.help.returnPolicy', urls?.returnPolicyUrl),
    ...pageEntry('menus.help.refundPolicy', urls?.refundPolicyUrl),
    {
      name: 'personalInformation',
      title: translate('menus.help.personalInfo'),
      callback: showOneTrustPreferences,
    },
  ]
  return <MenuList title={translate('menus.help.title')} items={items} />
}
