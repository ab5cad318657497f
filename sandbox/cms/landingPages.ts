/*
 * Supplies the records of two landing pages, each with a header, a footer and an ordered list of
 * blocks whose `__typename` names their kind. Small builders make the cards and slots that repeat,
 * while promotions and brand logos come from the cards module. One page is a constant; the other
 * is built from the `now` that is passed in, because the end of its sale is a moment in time.
 * Pictures are given as words with spaces between them, such as `square-sky shirt-polo-blue`, and
 * not as addresses.
 */
import type { CmsRecord } from '../types.ts'
import { logoOf, promotion } from './cards.ts'
import { daysFrom } from './dates.ts'

/**
 * Shared by the round cards of the carousel and the square cards of the grid. The route is wrapped
 * on the way: '/pindex/women-bags' ends up as `destination: { appRoute: '/pindex/women-bags' }`,
 * so a reader must look there and not on the card itself. A card without a subtitle still has the
 * key, with undefined as its value, which JSON leaves out.
 */
const card = (id: string, title: string, appRoute: string, image: string, subtitle?: string) => ({
  id,
  title,
  subtitle,
  image,
  destination: { appRoute },
})

/**
 * The title has to be passed even when there is none, so a slot without a heading says null
 * outright, as `picks-2` does. The link may simply be left off. The slot id goes into the record
 * exactly as written: ' app-landing-picks-3 ' keeps the space at both ends, because nothing is
 * trimmed here. Tidying it in the list below would take away the one record with such an id.
 */
const slot = (id: string, title: string | null, nostoSlotId: string, viewAllLink?: string) => ({
  __typename: 'LpNostoSlotRecord',
  id,
  title,
  nostoSlotId,
  viewAllLink,
})

/** One block of each kind. */
const summer = (now: Date): CmsRecord => ({
  id: 'landingPage/summer',
  landingId: 'summer',
  title: 'Summer',
  headerImage: 'square-butter', // no goods: the words stand in the middle
  headerTextColor: { hex: '#222222' },
  headerTextPrimary: 'Summer',
  headerTextSecondary: 'Up to 70% off light layers, sandals and everything for the garden table',
  headerSaleEnd: daysFrom(now, 3),
  textColor: { hex: '#222222' },
  footerText: 'Prices are already reduced. Members save a little more.',
  footerLinkTitle: 'Shop all deals',
  footerLinkUrl: '/shop/collections/curated-deals',
  blocks: [
    {
      __typename: 'LpBannerRecord',
      id: 'summer-banner',
      title: 'New: linen for every day',
      link: '/pindex/women-dresses',
    },
    {
      __typename: 'LpCarouselRecord',
      id: 'summer-carousel',
      title: 'Start here',
      titleAlignment: 'left',
      cardShape: 'round',
      cardTextAlignment: 'center',
      cards: [
        card('summer-dresses', 'Dresses', '/pindex/women-dresses', 'square-rose dress-tiered-multi'),
        card('summer-sandals', 'Sandals', '/pindex/women-shoes', 'square-linen sandals-brown'),
        card('summer-shirts', 'Shirts', '/pindex/men-shirts', 'square-sky shirt-polo-blue'),
        card('summer-bags', 'Bags', '/pindex/women-bags', 'square-clay tote-basket-beige'),
      ],
    },
    {
      __typename: 'LpGridRecord',
      id: 'summer-grid',
      title: 'The edit',
      titleAlignment: 'center',
      cardShape: 'square',
      cardTextAlignment: 'left',
      cards: [
        card(
          'edit-sun',
          'Out in the sun',
          '/pindex/men-accessories',
          'square-butter cap-sun-beige',
          'Hats from $12',
        ),
        card('edit-water', 'Near the water', '/pindex/kids', 'square-sky romper-blue', 'For little swimmers'),
        card(
          'edit-table',
          'At the long table',
          '/pindex/home-kitchen',
          'square-linen pot-red',
          'Plates and pots',
        ),
        card(
          'edit-evening',
          'After sunset',
          '/pindex/women-tops',
          'square-clay sweater-cardigan-beige',
          'Knits to throw on',
        ),
      ],
    },
    slot('summer-slot', 'Picked for your summer', 'app-landing-summer', '/shop/collections/curated-for-you'),
    {
      __typename: 'LpPromoCarouselRecord',
      id: 'summer-promos',
      promos: [
        promotion({
          header: 'By the sea',
          primaryText: 'Light layers',
          subtext: 'From $25',
          image: 'promo-sea shirt-white cap-sun-beige',
          customLink: '/pindex/men-shirts',
        }),
        promotion({
          header: 'In the garden',
          primaryText: 'Chairs to stay in',
          subtext: 'Now 20% off',
          image: 'promo-garden chair-green vase-white',
          customLink: '/pindex/home-furniture',
        }),
      ],
    },
    {
      __typename: 'LpSpotlightBlockRecord',
      id: 'summer-spotlight',
      accessibilityLabel: 'Shop Acme',
      image: 'spotlight-pine dress-slip-rust',
      brandLogo: logoOf('Acme'),
      primaryText: 'Thirty degrees, no creases',
      link: '/pindex/store-acme',
    },
    {
      __typename: 'LpSweepstakeRecord',
      id: 'summer-sweepstake',
      sweepstakeTitle: 'Win a summer wardrobe',
      sweepstakeDescription: 'Sign up for text alerts by Sunday, and one of ten $500 baskets may be yours.',
      ctaText: 'Sign Me Up',
      ctaAccessibilityLabel: 'Sign up for text alerts to take part',
    },
    {
      __typename: 'LpCategoryCarouselRecord',
      id: 'summer-categories',
      categories: [
        {
          id: 'summer-category-dresses',
          title: 'Dresses',
          url: '/pindex/women-dresses',
          image: 'square-rose dress-pink',
        },
      ],
    },
    {
      __typename: 'LpPricePointCarouselRecord',
      id: 'summer-prices',
      cards: [
        { title: 'Under $25', link: '/shop/collections/curated-deals', image: 'square-sage tee-white' },
      ],
    },
    {
      __typename: 'LpSecondaryMessageRecord',
      id: 'summer-message',
      title: 'Free returns',
      body: 'Send it back within 30 days.',
      link: '/pages/return-policy',
      linkTitle: 'How it works',
    },
  ],
})

/** Mostly recommendations, one of them without a title and one with a careless slot id. */
const picks: CmsRecord = {
  id: 'landingPage/picks',
  landingId: 'picks',
  title: 'Our Picks',
  headerImage: 'square-rose', // no goods: the words stand in the middle
  headerTextColor: { hex: '#222222' },
  headerTextPrimary: 'Our picks',
  headerTextSecondary: 'A few good things, changed every week',
  textColor: { hex: '#222222' },
  footerText: 'Back next Monday with more.',
  footerLinkUrl: '/shop/collections/curated-best-sellers',
  blocks: [
    slot('picks-1', 'Editors love', 'app-landing-picks-1', '/shop/collections/curated-best-sellers'),
    slot('picks-2', null, 'app-landing-picks-2'),
    slot('picks-3', 'Quietly popular', ' app-landing-picks-3 '),
    slot('picks-4', 'One more thing', 'app-landing-picks-4'),
    {
      __typename: 'LpSecondaryMessageRecord',
      id: 'picks-message',
      title: 'Chosen by hand',
      body: 'Nobody pays to be here.',
    },
  ],
}

/**
 * This is a function because the summer page counts from `now`: called at noon on the 1st, it sets
 * `headerSaleEnd` to noon on the 4th. The summer record is built again on each call, while `picks`
 * is one object that all calls share, so a caller that changed it would change it for the next one
 * too. Summer comes first in the list.
 */
export const landingPageRecords = (now: Date): CmsRecord[] => [summer(now), picks]
