import { NostoCampaigns, type NostoSlotMap, type NostoSlotResults, nostoDataSource } from '@/services/nosto'
import { useOnChange } from '@/utils/hooks'
import { useNostoPageCallback } from './useNostoPageCallback'

/** Callers may write their slots anew on every drawing: only what is in them counts. */
const slotKey = (slots?: NostoSlotMap) => JSON.stringify(slots)

const kNothing: Promise<NostoSlotResults> = Promise.resolve({})

/** `nostoRef`: the slot that the shopper came from. */
export function useNostoProductPage(productId?: string, nostoRef?: string) {
  const visits = useNostoPageCallback(
    productId
      ? (cart) => nostoDataSource.visitProductPage(productId, nostoRef, NostoCampaigns.productPage, cart)
      : undefined,
    [productId],
  )
  useOnChange(visits[2], productId)
  return visits
}

/** A page without slots asks for nothing. */
export function useNostoLandingPage(target: string, slots?: NostoSlotMap) {
  const hasSlots = slots && Object.keys(slots).length > 0
  const visits = useNostoPageCallback(
    (cart) => (hasSlots ? nostoDataSource.visitOtherPage(target, slots, cart) : kNothing),
    [target, slotKey(slots)],
  )
  useOnChange(visits[2], slotKey(slots))
  return visits
}

export function useNostoCategoryPage(category?: string, categoryPath?: string[], slots?: NostoSlotMap) {
  const visits = useNostoPageCallback(
    category && categoryPath?.length && slots
      ? (cart) => nostoDataSource.visitCategoryPage(category, categoryPath.join('/'), slots, cart)
      : undefined,
    [category, slotKey(slots)],
  )
  useOnChange(visits[2], slotKey(slots))
  return visits
}

export function useNostoOtherPage<Slots extends NostoSlotMap>(target: string, slots: Slots) {
  const visits = useNostoPageCallback((cart) => nostoDataSource.visitOtherPage(target, slots, cart), [target])
  useOnChange(visits[2], target)
  return visits
}
