/*
 * Searches products by text, color or photo. Either way the visible entries are narrowed down and
 * ranked by distance, then handed to resultPage, which applies the filter, sorts on request, cuts
 * out the page and adds facets and menu. The filter is read before the ranking because it also
 * decides whether entries for members are visible.
 */
import { queryNumber, queryText, refuse, requireBody, requireQuery } from '../check.ts'
import { compareWith } from '../images/compare.ts'
import type { Answer, Sandbox, SandboxRequest } from '../types.ts'
import { catalogOf } from './catalog.ts'
import type { Entry } from './entry.ts'
import { documentOf, namedColor } from './entry.ts'
import { applyFilter } from './facets.ts'
import { type Piece, readFilter } from './filter.ts'
import { type Match, matchColor, matchRelated, matchWords } from './match.ts'
import { menuFor } from './menu.ts'

type Order = (one: Entry, other: Entry) => number

/**
 * The keys are the values accepted for the sort parameter; search refuses others by looking here.
 */
const orders: Record<string, Order> = {
  'Price asc': (one, other) => one.numbers.Price! - other.numbers.Price!,
  'Price desc': (one, other) => other.numbers.Price! - one.numbers.Price!,
  'CreateDate desc': (one, other) => other.numbers.CreateDate! - one.numbers.CreateDate!,
  'Discount desc': (one, other) => other.numbers.Discount! - one.numbers.Discount!,
}

/** Those that members alone see are left out, unless the filter asks for them. */
const visibleTo = (entries: Entry[], pieces: Piece[]) =>
  pieces.some(({ facet }) => facet === 'SiteDisplay')
    ? entries
    : entries.filter((entry) => !entry.membersOnly)

type Shown = {
  sort?: Order
  /**
   * Counted from 1: page 2 with a size of 50 covers indexes 50 to 99 of what passed the filter.
   */
  page: number
  size: number
  /** The color in which a product is shown */
  colorOf: (entry: Entry) => string | undefined
}

/**
 * Count and products come from what passed the filter, but the menu is built from all that was
 * found, so that it can offer categories beyond the filter's other choices.
 */
function resultPage(sandbox: Sandbox, found: Entry[], pieces: Piece[], { sort, page, size, colorOf }: Shown) {
  const { passed, facets } = applyFilter(found, pieces, catalogOf(sandbox).choices)
  // Sorting is stable, so products of equal price stay in the order in which they passed. Without
  // a sort the ranking from the search remains.
  if (sort) passed.sort(sort)
  return {
    body: {
      '@odata.count': passed.length,
      value: passed
        .slice((page - 1) * size, page * size)
        .map((entry) => documentOf(sandbox, entry, colorOf(entry))),
      facets,
      navMenu: menuFor(found, pieces),
    },
  }
}

/** The best match first; of equal ones the order of the catalog holds. */
const ranked = (matches: Match[]) =>
  matches.sort((one, other) => one.distance - other.distance).map(({ entry }) => entry)

export function search(request: SandboxRequest, sandbox: Sandbox): Answer {
  requireQuery(request, ['filter?', 'page?', 'pagesize?', 'sort?', 'term?', 'colorhex?', 'vectorizeTerm?'])
  const term = queryText(request, 'term')
  // Comes before the other parameters are read, so for a term with a redirect the filter, sort and
  // color play no part.
  const redirect = findRedirect(sandbox, term)
  if (redirect) return { body: { redirect: redirect.to } }

  const pieces = readFilter(queryText(request, 'filter'))
  const sort = queryText(request, 'sort')
  // Object.hasOwn keeps names that every object inherits, such as toString, from passing as a
  // sort.
  if (sort !== undefined && !Object.hasOwn(orders, sort)) refuse(`Unknown sort ${sort}`)
  const isRelated = queryText(request, 'vectorizeTerm')
  if (isRelated !== undefined && isRelated !== '1') refuse('vectorizeTerm can only be 1')
  const color = queryText(request, 'colorhex')
  if (color !== undefined && !/^#?[\da-f]{6}$/i.test(color)) refuse(`colorhex ${color} is not a color`)

  let found = visibleTo(catalogOf(sandbox).entries, pieces)
  // Without a term the entries keep the order of the catalog.
  if (term) found = ranked((isRelated ? matchRelated : matchWords)(found, term))
  // Runs on what the term has left over, so with both given the color decides the order and the
  // term merely which products take part.
  if (color) found = ranked(matchColor(found, color))
  return resultPage(sandbox, found, pieces, {
    sort: sort === undefined ? undefined : orders[sort],
    page: queryNumber(request, 'page', 1, 1),
    size: queryNumber(request, 'pagesize', 50, 1),
    colorOf: (entry) => namedColor(entry, term),
  })
}

/**
 * The whole term has to equal the id of a redirect, apart from case and surrounding space; a
 * redirect word within a longer term does not count.
 */
function findRedirect({ world }: Sandbox, term = '') {
  const typed = term.trim().toLowerCase()
  return [...world.redirects.values()].find(({ id }) => id.toLowerCase() === typed)
}

/** From here on a picture shows something else. */
const kUnlike = 1

export async function searchByPhoto(request: SandboxRequest, sandbox: Sandbox): Promise<Answer> {
  requireQuery(request, ['filter?', 'page', 'pagesize'])
  requireBody(request.body, { base64Image: 'text' })
  const { base64Image } = request.body
  if (!/^[A-Za-z\d+/]+={0,2}$/.test(base64Image)) refuse('base64Image must be base64 without a data prefix')

  // The picture is prepared once. The function that comes back is then used for each product,
  // first for the ranking and later for the color to show.
  const compare = await compareWith(Buffer.from(base64Image, 'base64'))
  const pieces = readFilter(queryText(request, 'filter'))
  const matches = visibleTo(catalogOf(sandbox).entries, pieces)
    .map((entry) => ({ entry, distance: compare(entry.product).unlikeness }))
    .filter(({ distance }) => distance < kUnlike)
  // No sort is passed, so the products most like the picture stay in front.
  return resultPage(sandbox, ranked(matches), pieces, {
    page: queryNumber(request, 'page', 1, 1),
    size: queryNumber(request, 'pagesize', 96, 1),
    colorOf: ({ product }) => compare(product).color,
  })
}
