import type { TabRoute } from '@/components/TabBar'
import { translate } from '@/i18n'

export enum HomeTabKeys {
  HOME = 'home',
  DISCOVER = 'discover',
}

export const homeRoutes: TabRoute[] = [
  { key: HomeTabKeys.HOME, title: translate('home.home') },
  { key: HomeTabKeys.DISCOVER, title: translate('home.discover') },
]
