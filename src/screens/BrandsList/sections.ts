import type { BrandSummary } from '@/types'

export type BrandDirectorySection = { key: string; brands: BrandSummary[] }

export const kFavoriteLetter = '&'
const kOtherLetter = '#'

const getSectionHeader = (title: string) => (/^[a-zA-Z]/.test(title) ? title[0]!.toUpperCase() : kOtherLetter)

const brandAlphabeticalCompare = (one: BrandSummary, other: BrandSummary) =>
  Number(one.id > other.id) - Number(one.id < other.id)

/** A section for each initial in the order in which they first occur, and last one for all that is no letter. */
export function groupData(brandsList: readonly BrandSummary[]): BrandDirectorySection[] {
  const groups = new Map<string, BrandSummary[]>()
  for (const brand of brandsList) {
    const key = getSectionHeader(brand.title)
    const group = groups.get(key)
    if (group) group.push(brand)
    else groups.set(key, [brand])
  }
  return Array.from(groups, ([key, brands]) => ({ key, brands: brands.sort(brandAlphabeticalCompare) })).sort(
    (one, other) => Number(one.key === kOtherLetter) - Number(other.key === kOtherLetter),
  )
}

/** A step from the active section, or the place of another one */
export type SectionRequest = { direction?: -1 | 1; index?: number }

export function requestedSection({ direction, index }: SectionRequest, activeIndex: number, count: number) {
  const asked = direction ? activeIndex + direction : (index ?? activeIndex)
  return Math.max(0, Math.min(asked, count - 1))
}
