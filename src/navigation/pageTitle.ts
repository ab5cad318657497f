import { translate } from '@/i18n'
import { ScreenName } from './names'
import type { RouteParams } from './types'

const kShop = 'Corvane'

type Options = { title?: unknown; headerTitle?: unknown }
type Route = { name: string; params?: object }

/** What a browser calls the page of a screen: in its tab, in its history and to a screen reader. */
export function pageTitle(options?: Options, route?: Route) {
  const params: RouteParams = route?.params ?? {}
  const ofAccount = route?.name === ScreenName.AccountDetails && translate('a11y.tabs.ACCOUNT_TAB')
  const title = [options?.headerTitle, options?.title, params.title, params.term, ofAccount].find(
    (text) => text && typeof text === 'string',
  )
  return title ? `${title} | ${kShop}` : kShop
}
