import type { CartItemRecord, CartRecord, CommerceData, Money } from '@/types'
import { HttpTimeoutError } from '@/utils/http'
import { getProductResId } from '@/utils/ids'
import type { NostoSlotMap } from './campaigns'
import { nostoPurchasedItems } from './inputs'
import { NostoAPIError } from './NostoAPIError'
import type { Constructor, NostoBase } from './NostoBase'
import { productIndex } from './normalizers'
import type { SessionMixin } from './SessionMixin'
import {
  PlaceOrderDocument,
  type RecommenderResultFragment,
  VisitCartPageDocument,
  VisitCategoryPageDocument,
  VisitFrontPageDocument,
  VisitOtherPageDocument,
  VisitProductPageDocument,
  VisitSearchPageDocument,
} from './sdk/generated/graphql'

/** The products of each slot that the service has filled, by the slot's name. */
export type NostoSlotResults<Slot extends string = string> = { [slot in Slot]?: CommerceData }

type Session = InstanceType<ReturnType<typeof SessionMixin<Constructor<NostoBase>>>>
type SlotNames<Slots> = Extract<keyof Slots, string>
type Results = readonly (RecommenderResultFragment | null)[] | null | undefined

const kFrontPageAttempts = 4

/** Without a map of slots the results go by their own ids. */
export function reduceIndexes<Slots extends NostoSlotMap>(results: Results, slots?: Slots) {
  const open = slots && Object.entries(slots)
  const filled: NostoSlotResults = {}
  for (const result of results ?? []) {
    if (!result?.resultId) continue
    if (!open) {
      filled[result.resultId] = productIndex(result)
      continue
    }
    const place = open.findIndex(([, id]) => id === result.resultId)
    if (place < 0) continue
    const [[name]] = open.splice(place, 1) as [[string, string]]
    filled[name] = productIndex(result)
  }
  return filled as NostoSlotResults<SlotNames<Slots>>
}

const slotIds = (slots?: NostoSlotMap) => slots && Object.values(slots)

async function named<T>(name: string, work: () => Promise<T>): Promise<T> {
  try {
    return await work()
  } catch (cause) {
    throw new NostoAPIError(name, { cause })
  }
}

async function insist<T>(work: () => Promise<T>): Promise<T> {
  for (let attempts = 1; ; attempts += 1) {
    try {
      return await work()
    } catch (cause) {
      // Whoever has waited for the whole time-out shall not wait for another one.
      if (cause instanceof HttpTimeoutError) throw new NostoAPIError('visitFrontPage', { cause })
      if (attempts === kFrontPageAttempts) {
        throw new NostoAPIError('visitFrontPage', { message: `Request failed ${attempts} times`, cause })
      }
    }
  }
}

/** Each visit tells where the shopper is, and brings the products for that page's slots. */
export const EventMixin = <T extends Constructor<Session>>(Parent: T) =>
  class extends Parent {
    async visitFrontPage<Slots extends NostoSlotMap>(target: string, slots?: Slots, cart?: CartRecord) {
      const payload = await this.getEventPayload({ target, slotIds: slotIds(slots) }, cart)
      const answer = await insist(() => this.send(VisitFrontPageDocument, payload))
      return reduceIndexes(answer.updateSession?.pages?.forFrontPage, slots)
    }

    visitOtherPage<Slots extends NostoSlotMap>(target: string, slots?: Slots, cart?: CartRecord) {
      return named('visitOtherPage', async () => {
        const payload = await this.getEventPayload({ target, slotIds: slotIds(slots) }, cart)
        const answer = await this.send(VisitOtherPageDocument, payload)
        return reduceIndexes(answer.updateSession?.pages?.forOtherPage, slots)
      })
    }

    visitCartPage<Slots extends NostoSlotMap>(
      total: Money,
      target: string,
      slots?: Slots,
      cart?: CartRecord,
    ) {
      return named('visitCartPage', async () => {
        const variables = { target, value: total.value.toNumber(), slotIds: slotIds(slots) }
        const answer = await this.send(VisitCartPageDocument, await this.getEventPayload(variables, cart))
        return reduceIndexes(answer.updateSession?.pages?.forCartPage, slots)
      })
    }

    /** `ref`: the slot that the shopper came from. */
    async visitProductPage<Slots extends NostoSlotMap>(
      id: string,
      ref?: string,
      slots?: Slots,
      cart?: CartRecord,
    ) {
      const [productId = ''] = getProductResId(id)
      const payload = await this.getEventPayload({ productId, ref, slotIds: slotIds(slots) }, cart)
      return named('visitProductPage', async () => {
        const answer = await this.send(VisitProductPageDocument, payload)
        return reduceIndexes(answer.updateSession?.pages?.forProductPage, slots)
      })
    }

    visitCategoryPage<Slots extends NostoSlotMap>(
      category: string,
      categoryPath: string,
      slots?: Slots,
      cart?: CartRecord,
    ) {
      return named('visitCategoryPage', async () => {
        const variables = { category, categoryPath, slotIds: slotIds(slots) }
        const answer = await this.send(VisitCategoryPageDocument, await this.getEventPayload(variables, cart))
        return reduceIndexes(answer.updateSession?.pages?.forCategoryPage, slots)
      })
    }

    visitSearchPage<Slots extends NostoSlotMap>(term: string, slots?: Slots, cart?: CartRecord) {
      return named('visitSearchPage', async () => {
        const payload = await this.getEventPayload({ term, slotIds: slotIds(slots) }, cart)
        const answer = await this.send(VisitSearchPageDocument, payload)
        return reduceIndexes(answer.updateSession?.pages?.forSearchPage, slots)
      })
    }

    completeOrder(orderNumber: number | string, items: CartItemRecord[], cart?: CartRecord): Promise<void> {
      return named('completeOrder', async () => {
        const order = {
          orderNumber: String(orderNumber),
          orderStatus: 'paid',
          purchasedItems: nostoPurchasedItems(items),
        }
        await this.send(PlaceOrderDocument, await this.getEventPayload(order, cart))
      })
    }
  }
