import { externalDest, type MenuItem, MenuList } from '@/components'
import { Config } from '@/config'
import { translate } from '@/i18n'
import { useUrlConfigCms } from '@/services/dato'
import { socialLogos } from '@/theme'
import { pageEntry } from './pageEntry'

const kNetworks = ['instagram', 'facebook', 'pinterest', 'tiktok'] as const
/** Narrows the company's centers down to its outlets in the United States. */
const kOutletFilter = 'outlets-us'

export function CompanyInfoMenu() {
  const { value: urls } = useUrlConfigCms()
  const { corporateUrl, centersUrl } = Config
  const socials = kNetworks.flatMap((name): MenuItem[] => {
    const address = urls?.[`${name}Url`]
    return address ? [{ name, icon: socialLogos[name], destination: externalDest(address) }] : []
  })
  const items = [
    ...pageEntry('menus.companyInfo.aboutKVO', '/pages/about-kvo'),
    ...pageEntry('menus.companyInfo.aboutHalvern', corporateUrl && `${corporateUrl}/about`),
    ...pageEntry('menus.companyInfo.findStore', centersUrl && `${centersUrl}/search?filter=${kOutletFilter}`),
    ...pageEntry('menus.companyInfo.brandPartner', '/pages/brand-application'),
    ...(socials.length > 0
      ? [{ name: 'socials', title: translate('menus.companyInfo.socials'), items: socials }]
      : []),
  ]
  return <MenuList title={translate('menus.companyInfo.title')} items={items} />
}
