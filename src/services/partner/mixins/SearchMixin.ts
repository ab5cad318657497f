import type { SearchSuggestions } from '@/types'
import type { Base, Constructor } from '../Base'
import { wrapFailure } from '../failures'
import { searchSuggestion } from '../normalizers/searchSuggestion'

const kSuggestions = 25

const modeFor = (term: string) => (term.trim().split(' ').length > 1 ? 'oneTermWithContext' : 'oneTerm')

export const SearchMixin = <T extends Constructor<Base>>(Parent: T) =>
  class extends Parent {
    searchSuggestion(term: string, onlyLuxe = false, brandScreenSearch = false): Promise<SearchSuggestions> {
      return wrapFailure('/suggest', async () => {
        const params = {
          term,
          count: kSuggestions,
          mode: brandScreenSearch ? modeFor(term) : undefined,
          filter: onlyLuxe ? 'BrandType|1' : undefined,
        }
        return searchSuggestion((await this.request('GET', '/suggest', { params })).data, term)
      })
    }
  }
