import { kLuxuryBrands } from '../world/brands.ts'
import { slug } from '../world/products.ts'

export const storefrontOf = (brand: string) =>
  `${kLuxuryBrands.includes(brand) ? 'luxe-store' : 'store'}-${slug(brand)}`

export const logoOf = (brand: string) => `brand-${brand}`

/** `brandImage`: the cloth behind the brand's name. */
export const brandCard = (brand: string, brandImage: string, more: object = {}) => ({
  id: `brand-${slug(brand)}`,
  accessibilityLabel: `Shop ${brand}`,
  title: brand,
  brandImage,
  brandLogo: `nameplate-${brand}`,
  storefrontLink: { id: storefrontOf(brand), storefrontId: storefrontOf(brand) },
  ...more,
})

type Promotion = { header: string; primaryText: string; subtext: string; image: string; customLink: string }

export const promotion = (promo: Promotion) => ({
  id: `promo-${slug(promo.header)}`,
  accessibilityLabel: `${promo.header}: ${promo.primaryText}`,
  ...promo,
})
