import { partnerDataSource } from '@/services/partner/PartnerDataSource'
import { reportError } from '@/utils/errors'

const kMaxWords = 2
const kMaxAlternatives = 4

/** Other searches for one that found nothing, from its first words. A failure keeps what was found before it. */
export async function findAlternatives(keyword: string): Promise<string[]> {
  const found: string[] = []
  try {
    for (const word of keyword.split(' ').slice(0, kMaxWords)) {
      if (found.length >= kMaxAlternatives) break
      const { brandSuggestions, categorySuggestions } = await partnerDataSource.searchSuggestion(word)
      found.push(
        ...brandSuggestions.brands.map(({ title }) => title),
        ...categorySuggestions.categories.map(({ title }) => title),
      )
    }
  } catch (error) {
    reportError(error)
  }
  return found.slice(0, kMaxAlternatives)
}
