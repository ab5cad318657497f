import { KvoError } from '@/types'

export enum LivestreamMessageType {
  AddToCart = 'addToCart',
  UpdateItemInCart = 'updateItemInCart',
  GetCartState = 'getCartState',
  Checkout = 'checkout',
}

/** A variant as the page names it. The answer repeats it in the same form. */
export type PageItemId = number | string

export type LivestreamMessage =
  | { type: LivestreamMessageType.AddToCart; id: PageItemId }
  | { type: LivestreamMessageType.UpdateItemInCart; id: PageItemId; quantity: number }
  | { type: LivestreamMessageType.GetCartState | LivestreamMessageType.Checkout }

/** What the live page asks for; nothing for a message that is no request. A malformed one throws. */
export function parseMessage(text: string): LivestreamMessage | undefined {
  // Posted by the app's own style script
  if (text === 'Done.') return undefined
  const { type, payload } = JSON.parse(text)
  switch (type) {
    case LivestreamMessageType.AddToCart:
      return { type, id: readId(payload?.id) }
    case LivestreamMessageType.UpdateItemInCart:
      return { type, id: readId(payload?.itemId), quantity: readQuantity(payload.quantity) }
    case LivestreamMessageType.GetCartState:
    case LivestreamMessageType.Checkout:
      return { type }
    default:
      return undefined
  }
}

function readId(id: unknown): PageItemId {
  if (typeof id === 'number' || typeof id === 'string') return id
  throw new KvoError('livestream', { message: 'The message names no item' })
}

function readQuantity(quantity: unknown): number {
  if (typeof quantity === 'number' && Number.isInteger(quantity) && quantity >= 0) return quantity
  throw new KvoError('livestream', { message: 'The quantity is no whole number from 0' })
}

export const cartResponse = (id: PageItemId = '123') =>
  JSON.stringify({ type: 'cartResponse', payload: { items: [{ id }] } })
