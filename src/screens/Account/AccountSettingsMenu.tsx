import { type MenuItem, MenuList } from '@/components'
import { translate } from '@/i18n'
import { ScreenName } from '@/navigation'
import { iconRegistry } from '@/theme'

const kEntries = [
  ['profile', iconRegistry.profile, ScreenName.Profile],
  ['password', iconRegistry.password, ScreenName.ManagePassword],
  ['favorites', iconRegistry.heart, ScreenName.Favorites],
  ['preferences', iconRegistry.shoppingPrefs, ScreenName.ShoppingPreferences],
  ['address', iconRegistry.address16Px, ScreenName.AddressBook],
  ['notifications', iconRegistry.notification16Px, ScreenName.Notifications],
  ['influencerProgram', iconRegistry.influence, ScreenName.InfluencerProgram],
] as const

const kItems: MenuItem[] = kEntries.map(([name, icon, destination]) => ({
  name,
  title: translate(`menus.accountSettings.${name}`),
  icon,
  destination,
}))

export const AccountSettingsMenu = () => (
  <MenuList title={translate('menus.accountSettings.title')} items={kItems} />
)
