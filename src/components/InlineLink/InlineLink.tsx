import { type GestureResponderEvent, TouchableWithoutFeedback } from 'react-native'
import type { RouteParams } from '@/navigation/types'
import { pressOnEnter } from '@/platform/focus'
import { Text, type TextProps } from '../Text'
import { useLinkTarget } from './useLinkTarget'

const kReach = { top: 8, bottom: 8, left: 4, right: 4 }

export type InlineLinkProps = Omit<TextProps, 'onPress'> & {
  /** A screen, a modal, a "mailto:" address, a web address or a path of the shop's web site. */
  to?: string
  /** Route data for the target */
  state?: RouteParams
  /** Runs only where there is no `to`. */
  onPress?: (event?: GestureResponderEvent) => void
}

/** Underlined words inside running text. */
export function InlineLink({ to, state, onPress, ...textProps }: InlineLinkProps) {
  const follow = useLinkTarget(textProps)
  const press = (event?: GestureResponderEvent) => (to ? follow(to, state) : onPress?.(event))
  return (
    <TouchableWithoutFeedback accessibilityRole="link" hitSlop={kReach} onPress={press}>
      <Text underline {...pressOnEnter(press)} {...textProps} />
    </TouchableWithoutFeedback>
  )
}
