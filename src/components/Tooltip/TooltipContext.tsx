import { createContext, type ReactNode, useState } from 'react'
import { announce, useNoticeEnd } from '@/platform/announcer'

export enum TooltipChannel {
  BagUpdate,
  SaveForLaterUpdate,
}

export enum TooltipPosition {
  topRight,
  bottomTab,
  tabBarLeft,
  tabBarRight,
}

export type TooltipMessage = {
  channel: TooltipChannel
  text: string
  position: TooltipPosition
  /** At `bottomTab`: the screen has a bar of buttons above the tabs, which must stay in sight. */
  isAboveButtons?: boolean
}

type TooltipState = {
  tooltipMessage?: TooltipMessage
  setTooltipMessage(message?: TooltipMessage): void
  /** Takes the message away at once: what it points at is about to be covered. */
  cancelTooltipAnimation(): void
}

const nothing = () => undefined

export const TooltipContext = createContext<TooltipState>({
  setTooltipMessage: nothing,
  cancelTooltipAnimation: nothing,
})

/** Holds the one message that confirms a change of the cart. */
export function TooltipContextProvider({ children }: { children?: ReactNode }) {
  const [tooltipMessage, setMessage] = useState<TooltipMessage>()
  const setTooltipMessage = (message?: TooltipMessage) => {
    // A copy, so that the same message set again counts as a new one.
    setMessage(message && { ...message })
    if (message) announce(message.text)
  }
  useNoticeEnd(tooltipMessage, () => setMessage(undefined))

  const cancelTooltipAnimation = () => setMessage(undefined)
  return (
    <TooltipContext value={{ tooltipMessage, setTooltipMessage, cancelTooltipAnimation }}>
      {children}
    </TooltipContext>
  )
}
