/*
 * Gathers the claims a product has to a status tag, lets one helper pick a single winner, and lays
 * its label over the tile.
 */
import { StyleSheet, View } from 'react-native'
import { FeatureFlagKey, useFeatureFlag } from '@/analytics/featureFlags'
import { Text } from '@/components/Text'
import { colors } from '@/theme/colors'
import type { ProductRecord } from '@/types'
import { getProductStatusTagByPriority, isProductJustIn } from '@/utils/products'
import { $pipItem } from './styles'

/** Why a product deserves a look, over the corner of its picture. */
export function PIPStatusTag({ product: { tags, createdAt } }: { product: ProductRecord }) {
  // With the fallback of false, an editor's pick makes no claim unless the flag is on, and another
  // tag can then take the place.
  const showsEditorsPick = useFeatureFlag(FeatureFlagKey.SHOW_EDITORS_PICK_BADGE, false)
  const tag = getProductStatusTagByPriority({
    isEditorsPick: showsEditorsPick && tags?.editorspick,
    isBestSeller: tags?.bestSeller,
    isTrendingToday: tags?.trendingToday,
    isJustIn: isProductJustIn(createdAt),
  })
  // The winner doubles as the translation key of the label; without one, not even an empty box is
  // drawn.
  if (!tag) return null
  return (
    <View style={[$pipItem.statusTag, $pipStatusTag.box]}>
      <Text type="tag" uppercase tx={tag} style={$pipStatusTag.text} />
    </View>
  )
}

/**
 * The box ignores touches, so a press on it reaches what lies beneath.
 */
const $pipStatusTag = StyleSheet.create({
  box: {
    borderRadius: 2,
    paddingHorizontal: 6,
    backgroundColor: colors.systemBackgroundHeader,
    pointerEvents: 'none',
  },
  text: { fontSize: 9, lineHeight: 18, letterSpacing: 0.4 },
})
