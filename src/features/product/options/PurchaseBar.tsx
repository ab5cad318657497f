import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'

/** The bar below what scrolls. It keeps its height whatever it holds. */
export const PurchaseBar = ({ children, bottomInset = 0 }: { children: ReactNode; bottomInset?: number }) => (
  <View style={[$purchaseBar.container, { paddingBottom: Math.max(bottomInset, spacing.extraSmall) }]}>
    {children}
  </View>
)

export const $purchaseBar = StyleSheet.create({
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.extraSmall,
    minHeight: 64,
    paddingTop: spacing.extraSmall,
    paddingHorizontal: spacing.medium,
    borderTopWidth: 1,
    borderTopColor: colors.separatorPrimary,
    backgroundColor: colors.systemBackgroundPrimary,
    boxShadow: '0 -6px 16px rgba(0, 0, 0, 0.05)',
  },
  half: { flex: 1 },
  /** A message right above the bar */
  failure: { marginVertical: spacing.extraSmall },
})
