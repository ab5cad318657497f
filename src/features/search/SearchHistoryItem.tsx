import { Image, type ImageSourcePropType, type StyleProp, View, type ViewStyle } from 'react-native'
import { ColorSwatch } from '@/components/ColorSwatch'
import { QueryImage } from '@/components/QueryImage'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { translate } from '@/i18n'
import { iconRegistry } from '@/theme/generated/pictures'
import type { SearchHistoryEntry } from '@/utils/searchHistory'
import { $search } from './styles'
import { useReplaySearch } from './useReplaySearch'

type Props = {
  item: SearchHistoryEntry
  onRemoveFromHistory: (item: SearchHistoryEntry) => void
  itemStyle?: StyleProp<ViewStyle>
}

export function SearchHistoryItem({ item, onRemoveFromHistory, itemStyle }: Props) {
  const replay = useReplaySearch()
  const { title, swatch, image } = item
  return (
    <View style={[$search.row, itemStyle]}>
      <Touchable accessibilityLabel={title} onPress={() => replay(item)} style={$search.historyItem}>
        <Image source={iconRegistry.history} style={$search.icon} />
        <Text secondary numberOfLines={1} text={title} style={$search.historyTitle} />
        {swatch ? (
          <ColorSwatch color={swatch} style={$search.thumbnail} />
        ) : (
          image && <QueryImage source={image.imagePreview as ImageSourcePropType} style={$search.thumbnail} />
        )}
      </Touchable>
      <Touchable
        accessibilityLabel={translate('a11y.shop.clearSearchItem', { title })}
        activeOpacity={0.5}
        hitSlop={8}
        onPress={() => onRemoveFromHistory(item)}
      >
        <Image source={iconRegistry.clearIcon} style={$search.icon} />
      </Touchable>
    </View>
  )
}
