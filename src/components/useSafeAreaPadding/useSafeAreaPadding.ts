import { type Edge, useSafeAreaInsets } from 'react-native-safe-area-context'

const paddings = {
  top: 'paddingTop',
  bottom: 'paddingBottom',
  left: 'paddingLeft',
  right: 'paddingRight',
} as const

type Padding = { [Name in (typeof paddings)[Edge]]?: number }

/** Keeps what lies inside clear of notch, status bar and home indicator at these edges. */
export function useSafeAreaPadding(edges: readonly Edge[] = []): Padding {
  const insets = useSafeAreaInsets()
  return Object.fromEntries(edges.map((edge) => [paddings[edge], insets[edge]]))
}
