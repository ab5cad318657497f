import { translate } from '@/i18n'
import { isContentfulString, startCase } from '@/utils/text'

/** The title of a listing: its own, or what the category or the search term says. */
export function getPipTitle(isImageSearch: boolean, title?: string, categoryId?: string, fallback = '') {
  if (isContentfulString(title)) return title.trim()
  if (isImageSearch) return translate('screenTitles.searchWithPhoto')
  if (categoryId) return startCase(categoryId.replace(/luxe-store-|store-|curated-/gi, ''))
  return fallback.trim()
}
