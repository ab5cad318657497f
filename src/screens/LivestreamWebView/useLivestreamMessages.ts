import { type RefObject, useState } from 'react'
import { useCartFailureNotice, useCartRefusalNotice, useOpenCheckout } from '@/features/cart'
import type { WebPageHandle, WebPageMessage } from '@/platform/webPage'
import { useAppStore } from '@/store/store'
import { createQueue } from '@/utils/async'
import { addItem, updateItem } from './liveCart'
import { cartResponse, LivestreamMessageType, type PageItemId, parseMessage } from './messages'

/** Gives the handler of what the live page posts. A request that is not carried out gets no answer. */
export function useLivestreamMessages(page: RefObject<WebPageHandle | null>) {
  const store = useAppStore()
  const checkOut = useOpenCheckout()
  const tell = useCartRefusalNotice()
  const reportFailure = useCartFailureNotice()
  // In the order of asking: a new number finds the line that was just added, and two adds do not share the last place.
  const [queue] = useState(createQueue)

  const sendCartEventSuccess = (id?: PageItemId) => page.current?.postMessage(cartResponse(id))

  const handle = async (text: string) => {
    const message = parseMessage(text)
    switch (message?.type) {
      case LivestreamMessageType.AddToCart:
        if (await queue(() => addItem(store, tell, message.id))) sendCartEventSuccess(message.id)
        break
      case LivestreamMessageType.UpdateItemInCart:
        if (await queue(() => updateItem(store, tell, message.id, message.quantity)))
          sendCartEventSuccess(message.id)
        break
      case LivestreamMessageType.GetCartState:
        sendCartEventSuccess()
        break
      case LivestreamMessageType.Checkout:
        await queue(checkOut)
    }
  }
  return ({ data }: WebPageMessage) => handle(data).catch(reportFailure)
}
