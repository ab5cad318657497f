/*
 * Decides which products each recommendation slot shows. `fillSlots` joins the table here with
 * slot ids found in the landing pages of the CMS, then takes products from the world's
 * `recommendations` or, failing that, from the slot's `choose` function. Results with a fixed
 * position are put into the list last. Nothing is kept between calls, so a change to the world
 * shows in the next one.
 */
import type { World } from '../types.ts'
import {
  bestSellers,
  type Choice,
  forVisitor,
  from,
  kSlotLength,
  newest,
  type Occasion,
  quickPicks,
  sameBrand,
  trending,
  viewedBefore,
} from './choose.ts'

export type Page = 'front' | 'other' | 'cart' | 'product' | 'category' | 'search'
type Slot = { page: Page; title: string; choose: Choice }

const slots: Record<string, Slot> = {
  'app-frontpage-nosto-1': { page: 'front', title: 'For You', choose: forVisitor },
  'app-frontpage-nosto-2': { page: 'front', title: 'Trending Now', choose: trending },
  'frontpage-nosto-3': { page: 'front', title: 'Just In', choose: newest },
  'app-frontpage-nosto-4': {
    page: 'front',
    title: 'After Dark',
    choose: from('women-dress-shoes', 'women-dresses', 'men-suits', 'women-jewelry'),
  },
  'app-frontpage-nosto-5': { page: 'front', title: 'A Calm Home', choose: from('home') },
  'app-frontpage-nosto-6': { page: 'front', title: 'Small Adventures', choose: from('kids') },
  'app-frontpage-nosto-7': {
    page: 'front',
    title: 'Skin and Scent',
    choose: from('accessories-health-beauty'),
  },
  'app-searchpage-nosto-2': { page: 'front', title: 'You Might Like', choose: forVisitor },
  'app-searchpage-nosto-3': { page: 'front', title: 'For You', choose: forVisitor },
  'app-searchpage-nosto-4': { page: 'front', title: 'Recently Viewed', choose: viewedBefore },
  'searchpage-nosto-1-fallback-nosto-1-copy-1688054398634-copy-1707946637940': {
    page: 'front',
    title: 'Best Sellers',
    choose: bestSellers,
  },
  'app-for-you-lp-for-you': { page: 'front', title: 'For You', choose: forVisitor },
  'app-cartpage-nosto-1': { page: 'cart', title: 'Recently Viewed', choose: viewedBefore },
  'app-cartpage-nosto-2': { page: 'cart', title: 'Trending Now', choose: trending },
  'app-cartpage-nosto-3': { page: 'cart', title: 'Quick Picks', choose: quickPicks },
  'app-saveforlater-nosto-1': { page: 'other', title: 'For You', choose: forVisitor },
  'app-productpage-nosto-1': { page: 'product', title: 'More From the Brand', choose: sameBrand },
}

/**
 * Landing slots take these in turn, by the order in which their ids first appear: the fourth slot,
 * index 3, gets `forVisitor` again.
 */
const landingChoices = [forVisitor, bestSellers, trending]

/** The slots that editors have put on landing pages. */
function landingSlots({ cms }: World): Record<string, Slot> {
  const ids = [...cms.values()]
    .filter(({ id }) => id.startsWith('landingPage/'))
    .flatMap(({ blocks }) => (Array.isArray(blocks) ? blocks : []))
    .flatMap(({ nostoSlotId }) => (typeof nostoSlotId === 'string' ? nostoSlotId.trim() : []))
  // Duplicates go before the numbering, so that a repeated id does not shift the choices of the
  // slots after it.
  return Object.fromEntries(
    [...new Set(ids)].map((id, index) => [
      id,
      { page: 'other', title: 'Picked for You', choose: landingChoices[index % landingChoices.length]! },
    ]),
  )
}

/** What the slots of a page show, each with its products; slots that stay empty are left out. */
export function fillSlots(occasion: Occasion, page: Page, slotIds?: string[] | null) {
  const { recommendations } = occasion.world
  // The table is spread last: an id that is also on a landing page keeps its page, title and
  // choice from the table.
  const known = { ...landingSlots(occasion.world), ...slots }
  const onPage = Object.keys(known).filter((id) => known[id]!.page === page)
  // Null or undefined asks for the whole page, while an empty list asks for nothing.
  const asked = slotIds ?? onPage

  const results = asked.flatMap((id) => {
    // An id of another page gets no slot here, so only an entry in `recommendations` can still
    // fill it.
    const slot = onPage.includes(id) ? known[id] : undefined
    // A list of products given here wins even when it is empty, which hides the slot, and it is
    // not cut to `kSlotLength`. An entry without a list changes only title or position. Ids of
    // unknown products drop out.
    const fixed = recommendations.get(id)
    const products =
      fixed?.products?.flatMap((number) => occasion.world.products.get(number) ?? []) ??
      slot?.choose(occasion).slice(0, kSlotLength)
    if (!products?.length) return []
    return [{ id, title: fixed?.title ?? slot?.title ?? 'For You', products, position: fixed?.position }]
  })

  const placed = results.filter(({ position }) => position === undefined)
  // Lower positions go in first, since each insertion moves what follows. With A and B placed, X
  // at 0 and Y at 2 give X, A, Y, B; the other way round, Y would end up at index 3.
  for (const result of results.filter(({ position }) => position !== undefined).sort(byPosition)) {
    placed.splice(result.position!, 0, result)
  }
  return placed
}

const byPosition = (one: { position?: number }, other: { position?: number }) =>
  one.position! - other.position!
