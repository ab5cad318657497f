/*
 * Turns a landing page record from the CMS into the blocks, header and footer that the app draws.
 * Each block is sent by its __typename to a function in kBlocks, which gives the component's id
 * and props, or undefined when there is nothing to draw. The blocks have to be made before the
 * slot map, because nostoSlotMap reads the finished props and not the CMS records.
 */
import { isValid } from 'date-fns/isValid'
import { parseISO } from 'date-fns/parseISO'
import type { LandingBlock, LandingCardItem, LandingFooterData, LandingPageContent } from '@/types'
import { DatoAPIError } from '../DatoAPIError'
import type { LandingPageCardFragment, LandingPageQuery } from '../sdk/generated/graphql'
import { cardList, cmsImage, getCardShape, getTextAlignment, given, promoCard } from './cards'

type LandingPageRecord = NonNullable<LandingPageQuery['landingPage']>
type BlockRecord = NonNullable<LandingPageRecord['blocks']>[number]
/**
 * Carousels and grids carry the same fields, so one function, landingCards, serves both.
 */
type CardsRecord = Extract<BlockRecord, { __typename: 'LpCarouselRecord' | 'LpGridRecord' }>
type NostoSlotProps = Extract<LandingBlock, { componentId: 'LandingNostoSlot' }>['props']

/** The recommendation service fills no more slots than these for one page. */
const kMaxSlots = 3

/**
 * The shape is a setting of the list and not of the card, so the caller hands it in and each card
 * carries its own copy.
 */
export const landingPageCard = (
  card: LandingPageCardFragment,
  cardShape?: string | null,
): LandingCardItem => ({
  id: card.id,
  cardShape: getCardShape(cardShape),
  image: cmsImage(card.image),
  destination: card.destination ? { appRoute: given(card.destination.appRoute) } : undefined,
  title: given(card.title),
  subtitle: given(card.subtitle),
})

const landingCards = ({ cards, cardShape, title, titleAlignment, cardTextAlignment }: CardsRecord) => ({
  cardShape: getCardShape(cardShape),
  data: (cards ?? []).map((card) => landingPageCard(card, cardShape)),
  title: given(title),
  titleAlignment: getTextAlignment(titleAlignment),
  cardTextAlignment: getTextAlignment(cardTextAlignment),
})

/**
 * Pairs each __typename with a function that takes just that kind of record. When the query gains
 * a kind, kBlocks stops compiling until it has an entry for it.
 */
type BlockNormalizers = {
  [Kind in BlockRecord['__typename']]: (
    block: Extract<BlockRecord, { __typename: Kind }>,
  ) => LandingBlock | undefined
}

/**
 * For kinds that the query asks for but that have no component here; they end as undefined, just
 * like an unknown kind.
 */
const notShown = () => undefined

/** One for each kind that the query asks for. */
const kBlocks: BlockNormalizers = {
  LpCarouselRecord: (block) => ({ componentId: 'LandingCarousel', props: landingCards(block) }),
  LpGridRecord: (block) => ({ componentId: 'LandingGrid', props: landingCards(block) }),
  LpNostoSlotRecord: ({ nostoSlotId, title, viewAllLink }) => ({
    componentId: 'LandingNostoSlot',
    props: { slotId: given(nostoSlotId), title: given(title), viewAllHref: given(viewAllLink) },
  }),
  LpBannerRecord: ({ title, link }) => ({
    componentId: 'LandingBanner',
    props: { title: given(title), link: given(link) },
  }),
  LpSpotlightBlockRecord: ({ accessibilityLabel, image, link, primaryText, brandLogo }) => ({
    componentId: 'LandingSpotlight',
    props: {
      accessibilityLabel: given(accessibilityLabel),
      image: cmsImage(image),
      url: given(link),
      primaryText: given(primaryText),
      brandLogo: cmsImage(brandLogo),
    },
  }),
  LpPromoCarouselRecord: ({ promos }) => ({
    componentId: 'LandingPromoCarousel',
    props: { data: cardList(promos, promoCard) },
  }),
  LpSweepstakeRecord: ({ sweepstakeTitle, ctaText, sweepstakeDescription, ctaAccessibilityLabel }) => ({
    componentId: 'LandingSweepstake',
    props: {
      primaryText: given(sweepstakeTitle),
      ctaText: given(ctaText),
      secondaryText: given(sweepstakeDescription),
      ctaAccessibilityLabel: given(ctaAccessibilityLabel),
    },
  }),
  LpCategoryCarouselRecord: notShown,
  LpPricePointCarouselRecord: notShown,
  LpSecondaryMessageRecord: notShown,
}

/** Nothing for a kind that is younger than this version of the app. */
function landingPageBlock(block: BlockRecord) {
  // The types say that the key is there, but the CMS can send a newer kind at run time. hasOwn
  // also keeps names inherited from Object.prototype from passing as entries.
  if (!Object.hasOwn(kBlocks, block.__typename)) return undefined
  // TypeScript sees a union of functions here and can't tell which one fits the block. A parameter
  // of type never accepts them all, and the cast below is sound because the key was the block's
  // own __typename.
  const normalize: (block: never) => LandingBlock | undefined = kBlocks[block.__typename]
  return normalize(block as never)
}

/**
 * An empty string counts as missing, for the id as for the title. nostoSlotMap filters with this,
 * so a slot that lacks either gets no entry.
 */
export const isValidNostoSlot = ({ slotId, title }: NostoSlotProps) => Boolean(slotId && title)

/**
 * The slots to ask for. A block looks its products up by the id just as the CMS wrote it; the service knows
 * the id without blanks around it.
 */
export const nostoSlotMap = (blocks: LandingBlock[]): Record<string, string> =>
  Object.fromEntries(
    blocks
      .flatMap((block) => (block.componentId === 'LandingNostoSlot' ? [block.props] : []))
      .slice(0, kMaxSlots)
      .filter(isValidNostoSlot)
      .map(({ slotId = '' }) => [slotId, slotId.trim()]),
  )

/**
 * parseISO doesn't throw on malformed text but returns an Invalid Date, which would otherwise
 * travel on as if it were a real one. So '2030-13-45' gives undefined, as do null and an empty
 * string.
 */
function saleEnd(text: string | null) {
  const date = text ? parseISO(text) : undefined
  return date && isValid(date) ? date : undefined
}

/**
 * The link needs both its title and its address; with just one of them cta is undefined and the
 * body stands alone.
 */
function footer({ footerText, footerLinkTitle, footerLinkUrl }: LandingPageRecord): LandingFooterData {
  const cta = footerLinkTitle && footerLinkUrl ? { title: footerLinkTitle, href: footerLinkUrl } : undefined
  return { body: given(footerText), cta }
}

/**
 * Throws when the record is missing. A caller for whom a missing page is an ordinary answer has to
 * check before the call, as foundLandingPage does.
 */
export function landingPage({ landingPage: page }: LandingPageQuery): LandingPageContent {
  if (!page) throw new DatoAPIError('landingPage normalizer', null, 'Landing page record missing')
  const blocks = cardList(page.blocks, landingPageBlock)
  return {
    title: given(page.title),
    landingId: given(page.landingId),
    textColor: given(page.textColor?.hex),
    header: {
      backgroundImage: cmsImage(page.headerImage),
      textColor: given(page.headerTextColor?.hex),
      textPrimary: given(page.headerTextPrimary),
      textSecondary: given(page.headerTextSecondary),
      saleEndDate: saleEnd(page.headerSaleEnd),
    },
    footer: footer(page),
    nostoSlotMap: nostoSlotMap(blocks),
    blocks,
  }
}
