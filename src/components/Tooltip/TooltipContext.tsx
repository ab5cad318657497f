import { createContext, type ReactNode, useEffect, useState } from 'react'
import { timing } from '@/theme/layout'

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

/** Holds the one message that confirms a change of the cart, for 3 seconds from its coming. */
export function TooltipContextProvider({ children }: { children?: ReactNode }) {
  const [tooltipMessage, setMessage] = useState<TooltipMessage>()
  // A copy, so that the same message set again counts as a new one.
  const setTooltipMessage = (message?: TooltipMessage) => setMessage(message && { ...message })

  useEffect(() => {
    if (!tooltipMessage) return
    const timer = setTimeout(() => setMessage(undefined), timing.longest)
    return () => clearTimeout(timer)
  }, [tooltipMessage])

  const cancelTooltipAnimation = () => setMessage(undefined)
  return (
    <TooltipContext value={{ tooltipMessage, setTooltipMessage, cancelTooltipAnimation }}>
      {children}
    </TooltipContext>
  )
}
