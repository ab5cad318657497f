import { type ProductPotentialEntry, partnerDataSource } from '@/services/partner'
import type {
  LoyaltyCampaign,
  LoyaltyPotentialItem,
  Money,
  ProductLoyaltyPotential,
  ProductRecord,
} from '@/types'
import { useRecord } from '@/utils/results'
import type { ChosenVariant } from '../productOptions/variants'
import { selectCartLoyaltyPotential, selectCustomerId } from '../selectors'
import { useAppSelector } from '../store'
import { findDifference, isPriceWithinLoyaltyCampaignRules } from './campaignRules'
import { selectLoyaltyCampaigns } from './selectors'

/** The points of a product, which has an `id`, or those of the whole cart. */
export type PotentialItem = Partial<LoyaltyPotentialItem> & {
  /** On a product: what more it takes to earn extra points. */
  minSpendDisplay?: string
  /** The same for the cart */
  cartDisplay?: string
}

/** What the products would earn, for who is signed in. */
export function useProductLoyaltyPotential(products: ProductPotentialEntry[]) {
  const userId = useAppSelector(selectCustomerId)
  const [{ value, loading }] = useRecord(['points of products', userId, products], ({ signal }) =>
    partnerDataSource.fetchProductPotential({ userId, products }, signal),
  )
  return [value, loading] as const
}

/** Nothing for a product that the program does not know well enough to tell its points. */
function potentialEntries(
  variantId: string | undefined,
  product: ProductRecord | undefined,
  price: Money | undefined,
  quantity: number,
): ProductPotentialEntry[] {
  const { vendorId, primaryCategoryId, brandInfo, collections } = product ?? {}
  const brandName = brandInfo?.brand
  return variantId && price && quantity && vendorId && brandName && primaryCategoryId
    ? [{ variantId, price, quantity, vendorId, brandName, primaryCategoryId, collections }]
    : []
}

function productItem(
  variantId: string | undefined,
  potential?: ProductLoyaltyPotential,
  campaign?: LoyaltyCampaign,
): PotentialItem | undefined {
  const item = variantId && potential?.items[variantId]
  if (!item) return undefined
  const { points, originalPoints, transaction } = potential ?? {}
  const total = { ...item, points, originalPoints }
  if (item.display) return total
  return {
    ...total,
    minSpendDisplay: transaction?.display ?? campaign?.display,
    tooltipText: transaction?.tooltipText ?? campaign?.tooltip,
  }
}

/** The points for a quantity of the chosen variant. */
export function useSingleProductLoyaltyPotential(
  product: ProductRecord | undefined,
  variant: ChosenVariant | undefined,
  quantity: number,
) {
  const campaigns = useAppSelector(selectLoyaltyCampaigns)
  const variantId = variant?.baseVariantId ?? variant?.id ?? product?.id
  const [potential, loading] = useProductLoyaltyPotential(
    potentialEntries(variantId, product, variant?.price, quantity),
  )
  const item = productItem(variantId, potential, campaigns.value?.[0])
  return [item, loading || campaigns.loading] as const
}

/** What the campaign says at this price: that it is met, or how much is missing. */
function campaignText(price: number, { rules, cartDisplay, cartProximity }: LoyaltyCampaign) {
  const text = isPriceWithinLoyaltyCampaignRules(price, rules) ? cartDisplay : cartProximity
  return text?.replace('{}', () => findDifference(price, rules))
}

/** The points for the whole cart, which are asked for after each of its changes. */
export function useCartLoyaltyPotential(subtotal?: Money) {
  const potential = useAppSelector(selectCartLoyaltyPotential)
  const campaigns = useAppSelector(selectLoyaltyCampaigns)
  const campaign = campaigns.value?.[0]
  const item: PotentialItem = {
    ...potential.value,
    tooltipText: potential.value?.transaction?.tooltipText ?? campaign?.tooltip,
    cartDisplay: campaign && campaignText(subtotal?.value.toNumber() ?? 0, campaign),
  }
  return [item, potential.loading || campaigns.loading] as const
}
