import { selectIsGuest } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import type { PromotionEntry } from '@/types'
import { findProductPromo } from '@/utils/promotions'

/** The promotion message for this shopper, and whether signing in would bring a better one. */
export const useProductPromo = (promotions?: readonly PromotionEntry[]) =>
  findProductPromo(promotions, !useAppSelector(selectIsGuest))
