import { type StyleProp, StyleSheet, type TouchableOpacityProps, View, type ViewStyle } from 'react-native'
import { Text, Touchable } from '@/components'
import { translate } from '@/i18n'
import { controls } from '@/platform/controls'
import { Photo } from '@/platform/photo'
import { colors, spacing } from '@/theme'
import type { CollectionCardItem } from '@/types'

type Props = Omit<TouchableOpacityProps, 'onPress' | 'hitSlop'> & {
  collection: CollectionCardItem
  selected?: boolean
  /** The picture stands beside the title, not above it. */
  collapsed?: boolean
  onPress?: (collection: CollectionCardItem) => void
  style?: StyleProp<ViewStyle>
}

export const kCollectionItemAspect = 2 / 3
export const kCollapsedItemAspect = 2.9375

export function CollectionItem({ collection, selected, collapsed, onPress, style, ...touchable }: Props) {
  const { image, title } = collection
  const $form = collapsed ? $collapsed : $expanded
  return (
    <Touchable
      accessibilityLabel={translate('a11y.product.openCollection', { title })}
      {...touchable}
      {...controls.selectedState(selected)}
      disabled={selected}
      onPress={() => onPress?.(collection)}
      style={[$collectionItem.frame, $form.frame, selected && $collectionItem.selected, style]}
    >
      <View style={[$collectionItem.ground, $form.picture]}>
        {image && <Photo uri={image.uri} style={$collectionItem.picture} />}
      </View>
      <View style={[$collectionItem.label, $form.label]}>
        <Text
          type="captionMedium"
          center
          secondary={!selected}
          preferred={selected}
          maxFontSizeMultiplier={1.12}
          numberOfLines={2}
          text={title}
          style={$collectionItem.title}
        />
      </View>
    </Touchable>
  )
}

const $collectionItem = StyleSheet.create({
  frame: { borderWidth: 1, borderRadius: 4, borderColor: colors.bordersLight, overflow: 'hidden' },
  selected: { borderColor: colors.bordersActive },
  ground: { backgroundColor: colors.productImageOverlay },
  picture: { position: 'absolute' },
  label: { justifyContent: 'center' },
  title: { lineHeight: 15, padding: spacing.tiny },
})

const $expanded = StyleSheet.create({
  frame: { aspectRatio: kCollectionItemAspect },
  picture: { flex: 7 },
  label: { flex: 5 },
})

const $collapsed = StyleSheet.create({
  frame: { aspectRatio: kCollapsedItemAspect, flexDirection: 'row' },
  picture: { flex: 60 },
  label: { flex: 81 },
})
