import { useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import { TooltipArrowSide } from '@/components/TooltipWithGradient'
import type { ShoppingAssistantHintProps } from '@/features/search'
import { spacing } from '@/theme'
import { ContainerKeys, getStorageItem, setStorageItem } from '@/utils/containers'
import { reportError } from '@/utils/errors'
import { useComponentDidMount } from '@/utils/hooks'

export enum ChatHint {
  followUp,
  reset,
}

/** The hint that a new shopper is to see next. Each is shown until it was acted on once. */
export function useChatHints() {
  const [index, setIndex] = useState<number>()
  const latest = useRef<Promise<number>>(undefined)

  // Each change waits for the one before it, and the first one for what is stored.
  const change = (next: (index: number) => number) => {
    latest.current = (latest.current ?? readIndex()).then(async (current) => {
      const changed = next(current)
      if (changed !== current) await setStorageItem(kKey, changed)
      setIndex(changed)
      return changed
    })
  }
  useComponentDidMount(() => change((stored) => stored))

  return {
    hint: index === undefined ? undefined : shoppingAssistantHints[index],
    advance: () => change((current) => current + 1),
    /** Moves on only when that hint is the one whose turn it is. */
    advanceFrom: (hint: ChatHint) => change((current) => (current === hint ? current + 1 : current)),
  }
}

const kKey = ContainerKeys.ShoppingAssistantNextHint

async function readIndex() {
  const stored = await getStorageItem<unknown>(kKey).catch(reportError)
  if (Number.isInteger(stored)) return stored as number
  await setStorageItem(kKey, ChatHint.followUp)
  return ChatHint.followUp
}

// On the upper edge of the input bar
const bubble = { position: 'absolute', bottom: 68, width: '80%' } as const
const $hint = StyleSheet.create({
  atField: { ...bubble, left: '10%' },
  atReset: { ...bubble, left: spacing.extraSmall },
})

const shoppingAssistantHints: ShoppingAssistantHintProps[] = [
  {
    textTx: 'shoppingAssistant.tooltipFollowUpQuestion',
    side: TooltipArrowSide.bottom,
    xPositionLeft: 50,
    contentContainerStyle: $hint.atField,
  },
  {
    textTx: 'shoppingAssistant.tooltipReset',
    side: TooltipArrowSide.bottom,
    xPositionLeft: 16,
    contentContainerStyle: $hint.atReset,
  },
]
