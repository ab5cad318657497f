/*
 * Gathers the written content and settings of the app into one flat list of records: addresses, a
 * livestream, messages for the product page, questions with answers, texts for ambassadors and
 * sample prompts. The caller passes in `site`, which turns a short name into the start of an
 * address, and `now`, from which the dates are counted. Parts that need neither are constants and
 * are shared between calls.
 */
import type { CmsRecord, Sandbox } from '../types.ts'
import { daysFrom, tomorrowAt } from './dates.ts'

/**
 * Taken from the sandbox, so it follows any change there. What it returns is used as the start of
 * an address, and the paths below bring their own leading slash.
 */
type Site = Sandbox['site']

/**
 * Names, not addresses: `configuration` sends them through `site` to fill `webviewWhitelist`. A
 * site that is left out here is missing from that list, even if an address in `urlConfig` points
 * to it.
 */
const kWelcomeSites = [
  'shop',
  'checkout',
  'returns',
  'ambassador',
  'paypal',
  'tracking',
  'survey',
  'fit',
  'social',
  'corporate',
  'centers',
  'store',
  'links',
]

/**
 * `map` hands `site` the position and the whole list besides the name, so a second parameter added
 * to `site` would receive a number here. The policies live under /policies, but the return policy
 * and the questions under /pages.
 */
const configuration = (site: Site): CmsRecord[] => [
  { id: 'appConfig', minSupportedVersion: '1.0.0', webviewWhitelist: kWelcomeSites.map(site) },
  {
    id: 'urlConfig',
    influencerSupportEmail: 'ambassadors@corvane.test',
    supportEmail: 'help@corvane.test',
    privacyPolicyUrl: `${site('shop')}/policies/privacy-policy`,
    refundPolicyUrl: `${site('shop')}/policies/refund-policy`,
    shippingPolicyUrl: `${site('shop')}/policies/shipping-policy`,
    termsOfServiceUrl: `${site('shop')}/policies/terms-of-service`,
    returnPolicyUrl: `${site('shop')}/pages/return-policy`,
    webFaqUrl: `${site('shop')}/pages/faq`,
    facebookUrl: `${site('social')}/corvane`,
    instagramUrl: `${site('social')}/corvane`,
    pinterestUrl: `${site('social')}/corvane`,
    tiktokUrl: `${site('social')}/corvane`,
  },
]

/**
 * The show is set for six in the evening of the next day, so it is still to come whenever the
 * record is built: 18 hours ahead just before midnight, 42 just after, unless the clocks change in
 * between.
 */
const livestream = (now: Date): CmsRecord => ({
  id: 'livestreamSpotlight',
  title: 'One dress, five ways',
  description:
    'Mara from our studio shows how far a single dress can go. Ask her anything, and shop as you watch.',
  datetime: tomorrowAt(now, 18),
  image: 'livestream-studio dress-red',
  cta: 'Watch and Shop',
})

/**
 * Both dates are filled in although their switches are off, so a switch can be turned on without
 * touching anything else. The Klarna address travels inside another link and must be encoded: its
 * slashes become %2F, and a `&` or `#` in it could not cut the `uri` value short.
 */
const productPage = (site: Site, now: Date): CmsRecord[] => [
  {
    id: 'deliveryReturnsMessage',
    showGuaranteedDelivery: false,
    guaranteedDeliveryBy: daysFrom(now, 5),
    showExtendedReturns: false,
    extendedReturnsThrough: daysFrom(now, 60),
    useHolidayLanguage: false,
    vendorsOfferingExpedited: [],
  },
  {
    id: 'klarnaPromo',
    accessibilityLabel: 'Learn more about paying later with Klarna',
    textPrimary: 'Pay in 4 interest-free payments.',
    textSecondary: 'Learn more',
    link: `/external?uri=${encodeURIComponent(`${site('shop')}/pages/pay-with-klarna`)}`,
  },
]

/**
 * Ids count from 1 in the order of the entries: 'rewards-faq-1', 'rewards-faq-2' and so on. An
 * entry put in the middle shifts the ids of all that follow. The prefix keeps the two lists apart.
 */
const faq = (prefix: string, entries: [title: string, body: string][]) =>
  entries.map(([title, body], index) => ({ id: `${prefix}-${index + 1}`, title, body }))

/**
 * The answers hold Markdown, and the blank line before the dashes is what sets the list off from
 * its sentence. The sums must agree with each other: at $10 for 500 points, 2,000 points make $40,
 * and at 1.5 points a dollar the first reward takes about $334 of spending. The 100 points for the
 * quiz are also promised on its REWARDS end screen.
 */
const rewardsFaq: CmsRecord = {
  id: 'rewardsFaq',
  items: faq('rewards-faq', [
    [
      'How do I earn points?',
      'Every dollar you spend earns **1.5 points**. You also earn points when you:\n\n- take the style quiz (100)\n- download the app (100)\n- celebrate your birthday with us (100)\n- sign up for text alerts (75)',
    ],
    [
      'What are my points worth?',
      '**500 points are $10 off** an order of $50 or more. The more you save up, the more you get: up to $40 off with 2,000 points.',
    ],
    [
      'How do I use a reward?',
      'Choose your reward at checkout, right above the total. It is taken off at once, and the points are gone only when the order is placed.',
    ],
    [
      'When do my points show up?',
      'Points for an order are *pending* until it can no longer be returned. All other points show up right away.',
    ],
    ['Do points expire?', 'Yes, after 12 months. Your rewards page shows which ones are next, well in time.'],
    [
      'What happens to my points when I return something?',
      'Points earned with the returned items are taken back. Points that you had spent on the order are yours again.',
    ],
  ]),
}

/**
 * Pictures are named in three ways here: `iconImageKey` holds a single key such as 'giftBox',
 * `splashImage` holds words with spaces between them, and `brandLogos` is 'brand-' and the name of
 * the brand, whose own space stays in, as in 'brand-Maison Orly'.
 */
const ambassadorTexts: CmsRecord[] = [
  {
    id: 'brandAmbassador',
    howItWorksBullets: [
      {
        id: 'how-join',
        title: 'Join for free',
        description: 'Tell us where you post. It takes two minutes, and there is no minimum of followers.',
      },
      {
        id: 'how-share',
        title: 'Share what you love',
        description: 'Make a link to any product, or fill a storefront of your own.',
      },
      {
        id: 'how-earn',
        title: 'Earn 10%',
        description:
          'You get a commission on every qualifying purchase, paid to your PayPal account each month.',
      },
    ],
    programAdvantageBullets: [
      {
        id: 'advantage-commission',
        title: 'Commission on everything',
        description: 'All brands and all departments count, sale items too.',
        iconImageKey: 'refund',
      },
      {
        id: 'advantage-gifts',
        title: 'Gifts from our brands',
        description: 'Try new collections before they are in the shop.',
        iconImageKey: 'giftBox',
      },
      {
        id: 'advantage-reach',
        title: 'Grow with us',
        description: 'The best looks of the month appear on our own channels.',
        iconImageKey: 'influence',
      },
      {
        id: 'advantage-events',
        title: 'A seat in the front row',
        description: 'Join studio visits, previews and live shows.',
        iconImageKey: 'vipRoom',
      },
    ],
    collabWithUsBullets: [
      {
        id: 'collab-acme',
        title: 'Acme',
        description: 'Show one coat in five cities. Acme pays for the train.',
        splashImage: 'promo-sun coat-camel tote-leather-brown',
        brandLogos: 'brand-Acme',
      },
      {
        id: 'collab-maison-orly',
        title: 'Maison Orly',
        description: 'Dress for a night at the opera, and tell us how it ended.',
        splashImage: 'promo-evening dress-slip-burgundy bag-quilted-black',
        brandLogos: 'brand-Maison Orly',
      },
    ],
  },
  {
    id: 'influencerFaq',
    items: faq('influencer-faq', [
      [
        'Who can join?',
        'Everyone who is 18 or older, lives in the United States and has a public account on at least one social network.',
      ],
      ['When am I paid?', 'Once a month, by PayPal, as soon as your balance has reached the minimum amount.'],
      [
        'What is a qualifying purchase?',
        'An order that was placed within **30 days** after a click on your link and was not returned.',
      ],
      ['Can I change my links later?', 'Yes. Make as many as you like; the old ones keep working.'],
    ]),
  },
]

/**
 * The place in the list decides both id and age. The first becomes 'prompt/1', dated one day
 * before `now`, and the twelfth 'prompt/12', dated twelve days before. A prompt added on top moves
 * all the others down by one, ids included.
 */
const kPrompts = [
  'What should I wear to a summer wedding?',
  'Find me a gift for a friend who loves to cook',
  'Which black boots go with everything?',
  'Show me a linen shirt that is easy to iron',
  'I need a warm coat under $200',
  'What goes well with wide jeans?',
  'A bag that fits a laptop and still looks good',
  'Something cozy for the living room',
  'Sneakers that I can wear to work',
  'A first suit for a tall graduate',
  'Party heels that I can dance in',
  'Rain gear for a six-year-old',
]

/** The first of the list is the newest. */
const prompts = (now: Date): CmsRecord[] =>
  kPrompts.map((text, index) => ({
    id: `prompt/${index + 1}`,
    text,
    _updatedAt: daysFrom(now, -1 - index),
  }))

/** Words, addresses and switches. */
export const textRecords = (site: Site, now: Date): CmsRecord[] => [
  ...configuration(site),
  livestream(now),
  ...productPage(site, now),
  rewardsFaq,
  ...ambassadorTexts,
  ...prompts(now),
]
