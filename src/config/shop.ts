/** What is this shop's own and no key. Another shop puts its own in all of these places. */
export const kShop = {
  /** Its pages, beside the site that the keys name */
  origins: ['https://*.corvane.com'],
  /** Where the ads service answers, below its address */
  adsPath: 'CorvaneMiraklAdsFetch',
  consentIds: {
    android: '3d0c6f5e-7a41-4b8f-8e26-c95b1e4a70d3',
    ios: '8fb3a1b0-2c57-4c0e-9d53-6a1f0f7d2b94',
  },
  /** Its accounts, as these services know them */
  attentive: 'corvane',
  facebook: 'Corvane',
  fitPredictor: 'corvane',
  instagram: 'corvane',
}
