import { StyleSheet, View } from 'react-native'
import { Icon, IconSize } from '@/components/Icon'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { translate } from '@/i18n'
import { controls } from '@/platform/controls'
import { spacing } from '@/theme/layout'
import type { SortOption } from '@/types'

type Props = {
  /** How many products were found */
  totalData?: number
  canSort?: boolean
  selectedSortOption?: SortOption
  onPress: () => void
}

export function SortByBar({ totalData = 0, canSort, selectedSortOption, onPress }: Props) {
  const title = selectedSortOption?.title ?? ''
  return (
    <View style={$sortByBar.container}>
      <Text announced type="bodySm" secondary text={`${totalData} ${translate('productIndex.results')}`} />
      {canSort && (
        <Touchable
          accessibilityRole="menu"
          accessibilityLabel={translate('a11y.product.sort', { title })}
          {...controls.pressBySpace(onPress)}
          hitSlop="auto"
          onPress={() => onPress()}
          style={$sortByBar.sort}
        >
          <Text accessibilityRole="menuitem" type="bodySmMedium" text={title} />
          <Icon icon="arrowDown" sizePreset={IconSize.small} />
        </Touchable>
      )}
    </View>
  )
}

const $sortByBar = StyleSheet.create({
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: spacing.medium,
  },
  sort: { flexDirection: 'row', alignItems: 'center', gap: spacing.extraSmall },
})
