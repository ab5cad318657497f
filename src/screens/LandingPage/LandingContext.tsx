import { createContext, type ReactNode, use, useState } from 'react'
import { useNostoLandingPage } from '@/store/recommendations'
import type { CommerceData, LandingPageContent } from '@/types'
import { useComponentDidMount } from '@/utils/hooks'

type Landing = {
  nosto: { data?: Partial<Record<string, CommerceData>>; loading: boolean }
  theme: { textColor?: string }
}

const LandingContext = createContext<Landing>({ nosto: { loading: false }, theme: {} })

type Props = { content: LandingPageContent; children: ReactNode }

/** Asks once for the recommendations of all blocks, and hands them these and the page's color. */
export function LandingContextProvider({
  content: { landingId = '', nostoSlotMap, textColor },
  children,
}: Props) {
  const [data, loading] = useNostoLandingPage(`corvane://landing/${landingId}`, nostoSlotMap)
  // The visit begins after the first drawing, in which the blocks must hold their places already.
  const [hasAsked, setHasAsked] = useState(false)
  useComponentDidMount(() => setHasAsked(true))

  return (
    <LandingContext value={{ nosto: { data, loading: loading || !hasAsked }, theme: { textColor } }}>
      {children}
    </LandingContext>
  )
}

/** By the slot's id just as the CMS wrote it. */
export function useLandingNostoSlot(slotId?: string) {
  const { data, loading } = use(LandingContext).nosto
  return [slotId ? data?.[slotId] : undefined, loading] as const
}

/** `$pageColor`: the page's own color as a style of text, where it has one. */
export function useLandingTheme() {
  const { textColor } = use(LandingContext).theme
  return { $pageColor: textColor ? { color: textColor } : undefined }
}
