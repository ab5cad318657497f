/*
 * Checks the normalizers for swatches, the menu, landing and product pages, sellers, the quiz,
 * livestreams and the app's settings. Each test calls them directly with records written by hand,
 * so nothing is fetched, and the shared base records are spread, not changed, so the order of the
 * tests does not matter. Much of it is about gaps: which empty or missing fields get a fallback,
 * and which make the whole entry vanish.
 */
import { categoryMenu } from './categoryMenu'
import { colorSwatches } from './colorSwatches'
import { landingPage } from './landingPage'
import { pdpContent } from './pdpContent'
import { quizPage } from './quiz'
import { storefront, vendors } from './sellers'
import { appConfig, livestreamSpotlight } from './texts'

const swatch = {
  id: 'c',
  title: 'Multi',
  value: 'multi',
  color: null,
  image: null,
  gradientColorA: { hex: '#a00000' },
  gradientColorB: { hex: '#b00000' },
  gradientColorC: null,
  gradientColorD: null,
  locationA: null,
  locationB: null,
  locationC: null,
  locationD: null,
  angle: null,
}

// In the second row no location is set, so three colors are spread evenly. In the last one
// `locationA` is null and dropped, so 0.5 moves to the first color and the other two get 1. An
// angle of 0 leaves `useAngle` off.
test.each([
  { record: { locationA: 0, locationB: 1 }, locations: [0, 1], useAngle: false },
  { record: { gradientColorC: { hex: '#c00000' } }, locations: [0, 0.5, 1], useAngle: false },
  { record: { locationA: 0.2, locationB: 0.8, angle: 45 }, locations: [0.2, 0.8], useAngle: true },
  {
    record: { locationB: 0.5, gradientColorC: { hex: '#c00000' }, angle: 0 },
    locations: [0.5, 1, 1],
    useAngle: false,
  },
])('a gradient with $record has its colors at $locations', ({ record, locations, useAngle }) => {
  const { multi } = colorSwatches({ allColorSwatches: [{ ...swatch, ...record }] })
  expect(multi?.gradient).toMatchObject({ locations, useAngle })
})

// A gradient needs two colors that can be drawn. If one is left it becomes the plain `hexCode`,
// even when it was the second. If none is left the swatch is not in the map at all, so `multi`
// itself is undefined.
test.each([
  { colors: ['#a00000'], hexCode: '#a00000' },
  { colors: ['reddish', '#b00000'], hexCode: '#b00000' },
  { colors: ['reddish'], hexCode: undefined },
])('$colors make no gradient', ({ colors: [first, second], hexCode }) => {
  const { multi } = colorSwatches({
    allColorSwatches: [
      { ...swatch, gradientColorA: { hex: first! }, gradientColorB: second ? { hex: second } : null },
    ],
  })
  expect([multi?.hexCode, multi?.gradient]).toEqual([hexCode, undefined])
})

test('only colors that can be drawn are known, the last one of a name', () => {
  // `gradientColorB` is still set, but counts for nothing without `gradientColorA`, so `ghost` has
  // nothing to draw.
  const plain = { ...swatch, gradientColorA: null }
  const colors = colorSwatches({
    allColorSwatches: [
      { ...plain, value: 'red', color: { hex: '#ff0000' } },
      { ...plain, value: 'ghost' },
      { ...plain, value: 'red', color: { hex: '#ee0000' } },
    ],
  })
  // The later `red` takes the place of the earlier one, because both are written under the same
  // key.
  expect(colors).toEqual({ red: expect.objectContaining({ hexCode: '#ee0000' }) })
})

test('a menu entry opens the last part of its path', () => {
  const item = (destinationApp: string | null) => ({
    menu: { id: 'm', title: 'Women', destinationApp, items: null },
    cardImage: null,
    headerImage: null,
    nostoSlotApp: null,
  })
  // A path that ends in a slash has an empty last part, so its entry is dropped just like the one
  // without a path.
  const menuItems = [item('/shop/pindex/women'), item('men'), item('/shop/'), item(null)]
  expect(categoryMenu({ categoryMenu: { id: 'c', menuItems } })?.map(({ url }) => url)).toEqual([
    'women',
    'men',
  ])
  expect(categoryMenu({ categoryMenu: null })).toBeUndefined()
})

/**
 * Two fields are not null on purpose: an empty `headerSaleEnd` must give no date, and a
 * `footerLinkUrl` without a title must give no button.
 */
const emptyPage = {
  landingId: 'picks',
  title: null,
  headerImage: null,
  headerTextColor: null,
  headerTextPrimary: null,
  headerTextSecondary: null,
  headerSaleEnd: '',
  footerText: null,
  footerLinkTitle: null,
  footerLinkUrl: '/deals',
  textColor: null,
}

// Slot `b` has no title and gets no products, yet it uses up one of the three places, so `d` is
// not asked for.
test('a landing page asks for the products of its first three slots', () => {
  const slot = (nostoSlotId: string, title = 'Picks') => ({
    __typename: 'LpNostoSlotRecord' as const,
    id: nostoSlotId,
    nostoSlotId,
    title,
    viewAllLink: null,
  })
  const message = { __typename: 'LpSecondaryMessageRecord' as const, id: 'm', body: null, link: null }
  const page = landingPage({
    landingPage: {
      ...emptyPage,
      blocks: [
        { ...message, linkTitle: null, title: null },
        slot('a'),
        slot('b', ''),
        slot(' c '),
        slot('d'),
      ],
    },
  })
  // The key keeps the slot id as it was written, spaces included, while the value is trimmed.
  expect(page.nostoSlotMap).toEqual({ a: 'a', ' c ': 'c' })
  // Five blocks went in, so one is left out of the page.
  expect(page.blocks).toHaveLength(4)
  expect(page.footer.cta).toBeUndefined()
  expect(page.header.saleEndDate).toBeUndefined()
})

test('a product page shows days as the editors wrote them', () => {
  const { deliveryReturnsMessage, promo } = pdpContent({
    deliveryReturnsMessage: {
      extendedReturnsThrough: null,
      guaranteedDeliveryBy: '2024-12-05',
      showExtendedReturns: null,
      showGuaranteedDelivery: true,
      useHolidayLanguage: null,
      vendorsOfferingExpedited: [null, { vendorId: '' }, { vendorId: 'Acme' }, { vendorId: 'Acme' }],
    },
    klarnaPromo: {
      id: 'k',
      accessibilityLabel: null,
      image: null,
      link: '',
      textPrimary: 'Pay later',
      textSecondary: null,
    },
  })
  // The null and the empty vendor are skipped, and `Acme`, listed twice, counts once. Flags that
  // are null become false, and the missing date becomes an empty string.
  expect(deliveryReturnsMessage).toEqual({
    expeditedVendors: new Set(['Acme']),
    extendedReturnsThrough: '',
    guaranteedDeliveryBy: '12/05',
    showExtendedReturns: false,
    showGuaranteedDelivery: true,
    useHolidayLanguage: false,
  })
  // A text alone makes no promotion here: the picture is missing and the link is empty.
  expect(promo).toBeNull()
})

test('a storefront needs a logo and a banner; an unknown shade is none', () => {
  const file = { url: 'https://pictures.test/a.jpg', width: 2, height: 1 }
  const record = {
    id: 's',
    announcement: [
      { text: '', appRoute: '/a' },
      { text: 'New coats', appRoute: null },
    ],
    brandId: 'Acme',
    brandLogo: file,
    description: null,
    gradientStyle: 'LEFT',
    image: file,
    storefrontId: 'store-acme',
  }
  // The announcement without a text is dropped, while the one without a route stays.
  expect(storefront({ storefront: record })).toMatchObject({
    gradientStyle: 'none',
    announcements: [{ text: 'New coats' }],
  })
  expect(storefront({ storefront: { ...record, image: null } })).toBeNull()
})

test('a seller has only collections with a tag; of two records the later one counts', () => {
  const collection = { id: 'c', tag: 'Acme', collectionId: 'store-acme', name: null }
  const record = { id: 'v', vendorId: 'Acme', collections: null, displayWideImage: true, pickupInStore: null }
  const collections = [{ ...collection, tag: '' }, collection]
  // The later record replaces the earlier one whole, and the two are not merged:
  // `displayWideImage` is false although the first record had it true.
  expect(vendors([record, { ...record, displayWideImage: null, collections }])).toEqual({
    Acme: {
      vendorId: 'Acme',
      collections: [{ id: 'c', tag: 'Acme', collectionId: 'store-acme', name: undefined }],
      displayWideImage: false,
      pickupInStore: false,
    },
  })
})

test('the quiz falls back on what it knows, and lists each picture once', () => {
  const option = { id: 'o', image: { url: 'https://pictures.test/a.jpg' }, label: null, value: 'a' }
  const question = {
    id: 'q',
    maximumSelected: null,
    multipleChoice: null,
    options: [option, { ...option, image: null }],
    questionType: 'PALETTE',
    subtitle: null,
    title: null,
    exclusiveToPath: 'everybody',
    editingTitle: null,
    entityName: null,
    stylePreference: 'colors',
  }
  const step = { id: 's', optional: null, subtitle: null, title: null, editingTitle: null }
  const screen = { id: 'e', titleIcon: null, ctaText: null, subtitle: null }
  const quiz = quizPage({
    quiz: {
      id: 'quiz',
      steps: [{ ...step, questions: [question, { ...question, exclusiveToPath: 'womenswear' }] }],
      endScreens: [
        { ...screen, code: 'HOME', title: 'One' },
        { ...screen, code: 'HOME', title: 'Two' },
        { ...screen, code: '', title: 'Lost' },
      ],
    },
  })
  // The picture occurs in both questions but is listed once, and the option without a picture adds
  // nothing.
  expect(quiz.imageUrls).toEqual(['https://pictures.test/a.jpg'])
  // Two screens share the code `HOME` and the later one stays; the screen with an empty code is
  // dropped.
  expect(quiz.endScreens).toEqual({ HOME: expect.objectContaining({ title: 'Two' }) })
  // The words `PALETTE` and `everybody` are not known: the type falls back to `gallery_md`, the
  // path to undefined. The question itself is kept in both cases.
  expect(quiz.steps?.[0]?.questions).toMatchObject([
    { questionType: 'gallery_md', exclusiveToPath: undefined, selectionLimit: null },
    { exclusiveToPath: 'womenswear' },
  ])
  // Without a quiz the screens and pictures are still there to read, only empty; `steps` alone is
  // undefined.
  expect(quizPage({ quiz: null })).toEqual({ steps: undefined, endScreens: {}, imageUrls: [] })
})

test('a livestream without a picture is not announced; only a missing button text is replaced', () => {
  const spotlight = { id: 'l', title: 'Live', description: null, datetime: '2024-12-05T19:00:00', cta: null }
  const image = { id: 'i', url: 'https://pictures.test/a.jpg' }
  // The date carries no time zone, so it is read as local time and the hour comes out as it went
  // in.
  expect(livestreamSpotlight({ livestreamSpotlight: { ...spotlight, image } })).toMatchObject({
    datetime: 'December 5, 2024 7:00 PM',
    cta: 'Watch and Shop',
  })
  // An empty `cta` stays empty, since only null brings in the standard text. A missing date does
  // not hold the spotlight back.
  expect(
    livestreamSpotlight({ livestreamSpotlight: { ...spotlight, image, cta: '', datetime: null } }),
  ).toMatchObject({ datetime: null, cta: '' })
  // A picture whose `url` is empty counts as no picture.
  expect(
    livestreamSpotlight({ livestreamSpotlight: { ...spotlight, image: { ...image, url: '' } } }),
  ).toBeNull()
})

// A lone string is not taken for a list of one origin, nor is an object for a list of its values.
test.each([{ given: 'https://a.test' }, { given: null }, { given: { a: 1 } }])(
  'a list of origins that is $given counts as empty',
  ({ given }) => {
    expect(appConfig({ appConfig: { id: 'a', minSupportedVersion: null, webviewWhitelist: given } })).toEqual(
      {
        minSupportedVersion: undefined,
        webviewWhitelist: [],
      },
    )
  },
)
