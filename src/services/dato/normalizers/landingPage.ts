import { isValid } from 'date-fns/isValid'
import { parseISO } from 'date-fns/parseISO'
import type { LandingBlock, LandingCardItem, LandingFooterData, LandingPageContent } from '@/types'
import { DatoAPIError } from '../DatoAPIError'
import type { LandingPageCardFragment, LandingPageQuery } from '../sdk/generated/graphql'
import { cardList, cmsImage, getCardShape, getTextAlignment, given, promoCard } from './cards'

type LandingPageRecord = NonNullable<LandingPageQuery['landingPage']>
type BlockRecord = NonNullable<LandingPageRecord['blocks']>[number]
type CardsRecord = Extract<BlockRecord, { __typename: 'LpCarouselRecord' | 'LpGridRecord' }>
type NostoSlotProps = Extract<LandingBlock, { componentId: 'LandingNostoSlot' }>['props']

/** The recommendation service fills no more slots than these for one page. */
const kMaxSlots = 3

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

/** Nothing for the kinds of blocks that the app does not show. */
export function landingPageBlock(block: BlockRecord): LandingBlock | undefined {
  switch (block.__typename) {
    case 'LpCarouselRecord':
      return { componentId: 'LandingCarousel', props: landingCards(block) }
    case 'LpGridRecord':
      return { componentId: 'LandingGrid', props: landingCards(block) }
    case 'LpNostoSlotRecord':
      return {
        componentId: 'LandingNostoSlot',
        props: {
          slotId: given(block.nostoSlotId),
          title: given(block.title),
          viewAllHref: given(block.viewAllLink),
        },
      }
    case 'LpBannerRecord':
      return { componentId: 'LandingBanner', props: { title: given(block.title), link: given(block.link) } }
    case 'LpSpotlightBlockRecord':
      return {
        componentId: 'LandingSpotlight',
        props: {
          accessibilityLabel: given(block.accessibilityLabel),
          image: cmsImage(block.image),
          url: given(block.link),
          primaryText: given(block.primaryText),
          brandLogo: cmsImage(block.brandLogo),
        },
      }
    case 'LpPromoCarouselRecord':
      return { componentId: 'LandingPromoCarousel', props: { data: cardList(block.promos, promoCard) } }
    case 'LpSweepstakeRecord':
      return {
        componentId: 'LandingSweepstake',
        props: {
          primaryText: given(block.sweepstakeTitle),
          ctaText: given(block.ctaText),
          secondaryText: given(block.sweepstakeDescription),
          ctaAccessibilityLabel: given(block.ctaAccessibilityLabel),
        },
      }
    default:
      return undefined
  }
}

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

function saleEnd(text: string | null) {
  const date = text ? parseISO(text) : undefined
  return date && isValid(date) ? date : undefined
}

function footer({ footerText, footerLinkTitle, footerLinkUrl }: LandingPageRecord): LandingFooterData {
  const cta = footerLinkTitle && footerLinkUrl ? { title: footerLinkTitle, href: footerLinkUrl } : undefined
  return { body: given(footerText), cta }
}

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
