/*
 * Turns CMS records into the cards that screens draw. A builder returns undefined when the record
 * lacks what its card needs, except the one for the spotlight, which gives a card in any case.
 * `cardList` runs a builder over the records and drops the undefined ones, so the editors' order
 * survives without gaps.
 */
import { addDays } from 'date-fns/addDays'
import { isValid } from 'date-fns/isValid'
import { parseISO } from 'date-fns/parseISO'
import {
  type BrandCardItem,
  type CategoryCardItem,
  type CollectionCardItem,
  type ImageRef,
  LandingPageCardShape,
  type PromoCardItem,
  type TextAlignment,
} from '@/types'
import type {
  BrandCardFragment,
  CategoryCardFragment,
  CollectionsQuery,
  PromoCardFragment,
  SpotlightBannerFragment,
} from '../sdk/generated/graphql'

type CmsFile = { url: string | null; height?: number | null; width?: number | null }
export type CmsCollection = NonNullable<
  NonNullable<CollectionsQuery['collectionScreen']>['collections']
>[number]

/** A field without content is absent in our records, never null. */
export const given = <T>(value: T | null | undefined) => value ?? undefined

/**
 * Without a `url` there is no picture; a height or width of 0 counts as unknown.
 */
export const cmsImage = (file?: CmsFile | null): ImageRef | undefined =>
  file?.url ? { uri: file.url, height: file.height || undefined, width: file.width || undefined } : undefined

/**
 * Adds to the array it is given and returns that same one, so the start value must be a list of
 * the caller's own, as the fresh `[]` in `cardList` is.
 */
export function invalidCardsReducer<Card>(cards: Card[], card?: Card | null): Card[] {
  if (card != null) cards.push(card)
  return cards
}

/** Cards in the editors' order, without those that cannot be shown. */
export const cardList = <Item, Card>(
  items: readonly Item[] | null | undefined,
  card: (item: Item) => Card | undefined,
) => (items ?? []).map(card).reduce<Card[]>(invalidCardsReducer, [])

export const getCardShape = (shape?: string | null) =>
  shape === 'round' ? LandingPageCardShape.Round : LandingPageCardShape.Square

export const getTextAlignment = (alignment?: string | null): TextAlignment => ({
  textAlign: alignment === 'right' || alignment === 'center' ? alignment : 'left',
})

const kStorefrontPath = '/brands/pindex/'
type Storefront = { storefrontId: string | null } | null

/**
 * An id of ` store-acme ` gives `/brands/pindex/store-acme`; one that is empty or only spaces
 * gives undefined.
 */
const storefrontPath = (storefront: Storefront) => {
  const id = storefront?.storefrontId?.trim()
  return id ? kStorefrontPath + id : undefined
}

/**
 * `dateAdded` goes first; the publication date stands in only beside a duration other than 0.
 * `2024-03-01` with 7 days ends on 8 March, local time, and without a duration on 1 March itself.
 * A date that cannot be parsed gives no end.
 */
function justInUntil({ dateAdded, justInDuration, _firstPublishedAt }: BrandCardFragment) {
  const start = dateAdded || (justInDuration && _firstPublishedAt)
  if (!start) return undefined
  const end = addDays(parseISO(start), justInDuration ?? 0)
  return isValid(end) ? end : undefined
}

export function brandCard(record: BrandCardFragment): BrandCardItem | undefined {
  const brandImage = cmsImage(record.brandImage)
  if (!record.title || !brandImage) return undefined
  return {
    id: record.id,
    accessibilityLabel: given(record.accessibilityLabel),
    brandImage,
    brandLogo: cmsImage(record.brandLogo),
    justInUntil: justInUntil(record),
    title: record.title,
    url: record.appOverrideLink || storefrontPath(record.storefrontLink),
  }
}

/**
 * Nothing is required here: a spotlight without picture, title or link still becomes a card.
 */
export const brandCardSpotlight = (record: SpotlightBannerFragment): BrandCardItem => ({
  id: record.id,
  accessibilityLabel: given(record.accessibilityLabel),
  brandImage: cmsImage(record.image),
  brandLogo: cmsImage(record.logoImage),
  title: given(record.primaryText),
  url: record.customLink || storefrontPath(record.storefrontLink),
  isSpotlight: true,
})

function promoPath({ customLink, storefrontLink }: PromoCardFragment) {
  // Tested before it is trimmed: a link of spaces wins over the storefront and comes out empty, so
  // `promoCard` gives no card.
  if (customLink) return customLink.trim()
  const id = storefrontLink?.storefrontId?.trim()
  // A `storefrontId` that is already the whole path is kept, or the prefix would stand there
  // twice.
  return id?.startsWith(kStorefrontPath) ? id : storefrontPath(storefrontLink)
}

export function promoCard(record: PromoCardFragment): PromoCardItem | undefined {
  const url = promoPath(record)
  const image = cmsImage(record.image)
  if (!url || !image) return undefined
  const header = given(record.header)
  return {
    id: record.id,
    accessibilityLabel: given(record.accessibilityLabel),
    url,
    image,
    primaryText: given(record.primaryText),
    subtext: given(record.subtext),
    title: header,
    header,
  }
}

export function categoryCard(record: CategoryCardFragment): CategoryCardItem | undefined {
  const cardImage = cmsImage(record.image)
  if (!record.url || !record.title || !cardImage) return undefined
  const { id, title, url } = record
  return { id, accessibilityLabel: given(record.accessibilityLabel), cardImage, title, url }
}

/**
 * The picture may be missing here, and the id goes into the url as it stands, untrimmed.
 */
export function collectionCard(record: CmsCollection): CollectionCardItem | undefined {
  const { id, collectionId, title } = record
  if (!collectionId || !title) return undefined
  return {
    id,
    accessibilityLabel: given(record.accessibilityLabel),
    collectionId,
    image: cmsImage(record.image),
    title,
    url: `/collection/${collectionId}`,
  }
}
