import { use } from 'react'
import { type GestureResponderEvent, Pressable, StyleSheet } from 'react-native'
import type { RouteParams } from '@/navigation/types'
import { pressOnEnter } from '@/platform/focus'
import { IsInText, Text, type TextProps } from '../Text'
import { HitArea } from '../Touchable'
import { useLinkTarget } from './useLinkTarget'

export type InlineLinkProps = Omit<TextProps, 'onPress'> & {
  /** A screen, a modal, a "mailto:" address, a web address or a path of the shop's web site. */
  to?: string
  /** Route data for the target */
  state?: RouteParams
  /** Runs only where there is no `to`. */
  onPress?: (event?: GestureResponderEvent) => void
}

/** Underlined words, inside running text or by themselves. */
export function InlineLink({ to, state, onPress, ...textProps }: InlineLinkProps) {
  const follow = useLinkTarget(textProps)
  const press = (event?: GestureResponderEvent) => (to ? follow(to, state) : onPress?.(event))
  const link = { accessibilityRole: 'link', ...pressOnEnter(press), onPress: press } as const
  // Among words, a phone's screen reader, switches and keys find nothing but a text with a press of its own.
  if (use(IsInText)) return <Text underline {...textProps} {...link} />
  return (
    <Pressable {...link} style={$inlineLink.alone}>
      <HitArea reach="auto" />
      <Text underline {...textProps} />
    </Pressable>
  )
}

// As wide as its words, not as the column that it stands in.
const $inlineLink = StyleSheet.create({ alone: { alignSelf: 'flex-start' } })
