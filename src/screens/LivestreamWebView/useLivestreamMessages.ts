import { type RefObject, useState } from 'react'
import { useCartFailureNotice, useCartNotice, useCartRefusalNotice, useOpenCheckout } from '@/features/cart'
import { type TxKey, translate } from '@/i18n'
import { useIsInView } from '@/navigation'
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
  const isInView = useIsInView()
  const confirm = useCartNotice('notificationSuccess')
  // In the order of asking: a new number finds the line that was just added, and two adds do not share the last place.
  const [queue] = useState(createQueue)

  const sendCartEventSuccess = (id?: PageItemId) => page.current?.postMessage(cartResponse(id))
  /** The page itself tells whoever still sees it. */
  const confirmChange = (id: PageItemId, tx: TxKey) => {
    sendCartEventSuccess(id)
    if (!isInView()) confirm(translate(tx))
  }

  const handle = async (text: string) => {
    const message = parseMessage(text)
    switch (message?.type) {
      case LivestreamMessageType.AddToCart:
        if (await queue(() => addItem(store, tell, message.id)))
          confirmChange(message.id, 'pdp.addToBagTooltip')
        break
      case LivestreamMessageType.UpdateItemInCart:
        if (await queue(() => updateItem(store, tell, message.id, message.quantity)))
          confirmChange(message.id, 'cart.updated')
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
