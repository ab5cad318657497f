/*
 * Answers a request for personal recommendations. The tags and liked products of the query become
 * a score for each catalog entry; members' products and those of another gender drop out, the rest
 * is sorted by score, and one page of it is returned as documents.
 */
import { queryNumber, queryText, refuse, requireQuery } from '../check.ts'
import type { Answer, Sandbox, SandboxRequest } from '../types.ts'
import { catalogOf } from './catalog.ts'
import type { Entry } from './entry.ts'
import { documentOf } from './entry.ts'
import { wordsOf } from './words.ts'

const kTags = ['patternTag', 'productTypeTag', 'brandTag', 'styleTag', 'occasionTag', 'colorTag']

/** Products for one person: the more of the taste they meet, the earlier they come. */
export function discover(request: SandboxRequest, sandbox: Sandbox): Answer {
  requireQuery(request, ['products?', 'genderTag', ...kTags, 'pagesize', 'page'])
  const tag = (name: string) => {
    const text = queryText(request, name) ?? ''
    // The text `null` stands for no tags. Everything is in lower case, as the score compares it
    // with lower-case colors and brands.
    return text === 'null' ? [] : text.toLowerCase().split(',')
  }
  // Just the first gender counts; without one, products of both stay in.
  const [gender] = tag('genderTag')
  if (gender && gender !== 'women' && gender !== 'men') refuse(`Unknown genderTag ${gender}`)

  const { world } = sandbox
  // Ids that the world does not know add no category below.
  const liked = queryText(request, 'products')?.split('|').map(Number) ?? []
  const likedCategories = new Set(liked.flatMap((id) => world.products.get(id)?.categories[0] ?? []))
  const [colors, brands] = [tag('colorTag'), tag('brandTag')]
  const interests = [...tag('productTypeTag'), ...tag('styleTag')].flatMap(wordsOf)
  // From 0 to 6: brand and liked category weigh 2 each, color and interests 1 each, however many
  // of them match.
  const score = ({ product, values, titleWords, otherWords }: Entry) =>
    Number(values.color!.some((color) => colors.includes(color))) +
    2 * Number(brands.includes(product.brand.toLowerCase())) +
    2 * Number(likedCategories.has(product.categories[0]!)) +
    Number([...titleWords, ...otherWords].some(({ word }) => interests.includes(word)))

  // The sort is stable, so equal scores keep the catalog's order, trending products first.
  const ranked = catalogOf(sandbox)
    .entries.filter(
      ({ membersOnly, product }) => !membersOnly && (!gender || product.categories.includes(gender)),
    )
    .map((entry) => ({ entry, points: score(entry) }))
    .sort((one, other) => other.points - one.points)
  const size = queryNumber(request, 'pagesize', 75, 1)
  // Pages count from 1: page 3 of size 20 starts at 40.
  const start = (queryNumber(request, 'page', 1, 1) - 1) * size
  return {
    body: {
      value: ranked.slice(start, start + size).map(({ entry }) => documentOf(sandbox, entry)),
    },
  }
}
