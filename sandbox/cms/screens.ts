/*
 * Assembles the records behind the home screen, the brand directory, the category menu, the
 * collections and the deals. Home and directory are built from `now`, because one of their brand
 * cards carries a date; the other three are constants made when the module loads. The menu is
 * derived from the departments of the world, so it follows them, while its pictures are kept in a
 * table here.
 */
import type { CmsRecord } from '../types.ts'
import { departments } from '../world/categories.ts'
import { brandCard, logoOf, promotion, storefrontOf } from './cards.ts'
import { daysFrom } from './dates.ts'

/**
 * One object that stands both in the carousel of the home screen and first among the deals. 'Ends
 * in 3 days' is plain text that counts nothing: it holds because the summer page it links to sets
 * its sale end three days from `now`. Change both or neither.
 */
const summerSale = promotion({
  header: 'Summer sale',
  primaryText: 'Up to 70% off',
  subtext: 'Ends in 3 days',
  image: 'promo-sun dress-multi tote-beige',
  customLink: '/landing/summer',
})

const eveningWear = promotion({
  header: 'Evening wear',
  primaryText: 'Deep colors',
  subtext: 'New this week',
  image: 'promo-evening dress-slip-navy heels-green',
  customLink: '/pindex/women-dress-shoes',
})

/**
 * The date of the Corda card is counted back from `now`, so the card is three days old whenever
 * the record is built. A fixed date would grow older with time.
 */
const home = (now: Date): CmsRecord => ({
  id: 'homeScreen',
  announcementBar: [
    { title: 'Summer sale', link: '/landing/summer', accessibilityLabel: 'Open the summer sale' },
  ],
  promoCarousel: [summerSale, eveningWear],
  brandCarousel: [
    brandCard('Acme', 'cloth-camel coat'),
    brandCard('Bolt', 'cloth-navy sweater-roll'),
    brandCard('Corda', 'cloth-olive jacket', { dateAdded: daysFrom(now, -3), justInDuration: 14 }),
    brandCard('Maison Orly', 'cloth-burgundy top'),
    brandCard("Levi's", 'cloth-denim jacket-denim'),
    brandCard('Foxglove', 'cloth-purple sweater-cardigan'),
    brandCard('Alder & Finch', 'cloth-brown jacket-biker'),
    brandCard('Valmont Rue', 'cloth-black coat-trench'),
  ],
})

/**
 * The two spotlights lead on in different ways: the one for brands by a `customLink`, the one for
 * designers by a `storefrontLink`, whose `id` and `storefrontId` are the same value.
 */
const directory = (now: Date): CmsRecord => ({
  id: 'azScreen',
  brandsCarousel: [
    brandCard('Acme', 'cloth-camel coat'),
    brandCard('Bolt', 'cloth-navy sweater-roll'),
    brandCard('Corda', 'cloth-olive jacket', { dateAdded: daysFrom(now, -3), justInDuration: 14 }),
    brandCard("Levi's", 'cloth-denim jacket-denim'),
    brandCard('Acme Studio', 'cloth-green sweater'),
    brandCard('Foxglove', 'cloth-purple sweater-cardigan'),
    brandCard('Alder & Finch', 'cloth-brown jacket-biker'),
    brandCard('Marlow Bay', 'cloth-blue shirt-polo'),
  ],
  brandsSpotlight: {
    id: 'spotlight-acme',
    accessibilityLabel: 'Shop the new coats by Acme',
    image: 'spotlight-umber coat-trench-camel',
    logoImage: logoOf('Acme'),
    primaryText: 'The coats are in',
    subtext: 'Wool, cut long',
    customLink: '/brands/pindex/store-acme',
  },
  designersCarousel: [
    brandCard('Maison Orly', 'cloth-burgundy top'),
    brandCard('Atelier Noor', 'cloth-black coat-single'),
    brandCard('Casa Vero', 'cloth-rust coat-single'),
    brandCard('Corvino', 'cloth-green coat'),
    brandCard('Delacourt', 'cloth-navy top'),
    brandCard('Valmont Rue', 'cloth-purple sweater'),
  ],
  designersSpotlight: {
    id: 'spotlight-maison-orly',
    accessibilityLabel: 'Discover Maison Orly',
    image: 'spotlight-wine dress-slip-gold',
    logoImage: logoOf('Maison Orly'),
    primaryText: 'Made for the late hours',
    subtext: 'The evening collection',
    storefrontLink: { id: storefrontOf('Maison Orly'), storefrontId: storefrontOf('Maison Orly') },
  },
})

/**
 * The keys are the handles of the departments, plus `shoes` and `bags`. A department added to the
 * world without an entry here gets an undefined image, and nothing throws.
 */
const categoryPictures: Record<string, string> = {
  women: 'square-rose dress-red',
  men: 'square-sky suit-navy',
  kids: 'square-butter raincoat-yellow',
  home: 'square-sage lamp-green',
  'accessories-health-beauty': 'square-lilac perfume-pink',
  shoes: 'square-linen heels-black',
  bags: 'square-clay bag-saddle-brown',
}

/**
 * Builds a menu of two levels at most, as the items get an empty list of their own.
 * `category('bags', 'Bags')` has no items and yields the id 'menu-bags', the route
 * '/shop/pindex/bags' and the slot 'app-category-bags'.
 */
const category = (handle: string, title: string, items: { handle: string; title: string }[] = []) => ({
  menu: {
    id: `menu-${handle}`,
    title,
    destinationApp: `/shop/pindex/${handle}`,
    items: items.map((item) => ({
      id: `menu-${item.handle}`,
      title: item.title,
      destinationApp: `/shop/pindex/${item.handle}`,
      items: [],
    })),
  },
  image: categoryPictures[handle],
  nostoSlotApp: `app-category-${handle}`,
})

/**
 * The handle of an item joins department and category, so an entry `shirts` under `men` becomes
 * 'men-shirts' and leads to '/shop/pindex/men-shirts'. Shoes and bags are no departments and are
 * added by hand at the end.
 */
const categoryMenu: CmsRecord = {
  id: 'categoryMenu',
  menuItems: [
    ...departments.map(({ handle, title, categories }) =>
      category(
        handle,
        title,
        Object.entries(categories).map(([name, text]) => ({ handle: `${handle}-${name}`, title: text })),
      ),
    ),
    category('shoes', 'Shoes'),
    category('bags', 'Bags'),
  ],
}

/**
 * The id is made from the title: 'Trending Today' gives 'collection-trending-today'. A new title
 * therefore means a new id, while `collectionId` stays as it is given.
 */
const collection = (title: string, collectionId: string | null, image: string) => ({
  id: `collection-${title.toLowerCase().replaceAll(' ', '-')}`,
  accessibilityLabel: `Open ${title}`,
  collectionId,
  title,
  image,
})

/**
 * 'Coming Soon' has null for its `collectionId`: a tile with a title and a picture, but no
 * collection to open.
 */
const collections: CmsRecord = {
  id: 'collectionScreen',
  collections: [
    collection('Best Sellers', 'curated-best-sellers', 'collection-linen coat-trench-beige'),
    collection('Just In', 'curated-just-in', 'collection-sky jacket-olive'),
    collection('Trending Today', 'curated-trending-today', 'collection-rose bag-red'),
    collection('For You', 'curated-for-you', 'collection-butter dress-tiered-blue'),
    collection('Deals', 'curated-deals', 'collection-sage heels-strap-black'),
    collection('Coming Soon', null, 'collection-linen scarf-gray'),
  ],
}

const deals: CmsRecord = {
  id: 'dealsScreen',
  featuredDeals: [
    summerSale,
    promotion({
      header: 'By the sea',
      primaryText: 'Light layers',
      subtext: 'From $25',
      image: 'promo-sea shirt-white cap-sun-beige',
      customLink: '/pindex/men-shirts',
    }),
    promotion({
      header: 'Rainy day deals',
      primaryText: '30% off for kids',
      subtext: 'Coats and boots',
      image: 'promo-garden raincoat-yellow boots-lace-green',
      customLink: '/pindex/kids',
    }),
  ],
}

/** The screens that show products by pictures. */
export const screenRecords = (now: Date): CmsRecord[] => [
  home(now),
  directory(now),
  categoryMenu,
  collections,
  deals,
]
