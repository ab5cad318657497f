import { type StyleProp, View, type ViewStyle } from 'react-native'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { translate } from '@/i18n'
import type { SearchHistoryEntry } from '@/utils/searchHistory'
import { SearchHistoryItem } from './SearchHistoryItem'
import { $search } from './styles'

type Props = {
  history: SearchHistoryEntry[]
  removeFromHistory: (entry: SearchHistoryEntry) => void
  clearHistory: () => void
  itemStyle?: StyleProp<ViewStyle>
}

export function SearchScreenHistory({ history, removeFromHistory, clearHistory, itemStyle }: Props) {
  if (!history.length) return null
  return (
    <View style={$search.block}>
      <View style={$search.historyHeader}>
        <Text type="bodySmMedium" secondary text={`${translate('search.recentSearches')}:`} />
        <Touchable
          accessibilityLabel={translate('a11y.ui.clearRecentSearch')}
          hitSlop="auto"
          onPress={() => clearHistory()}
        >
          <Text type="bodySm" tx="search.clear" />
        </Touchable>
      </View>
      {history.map((item, index) => (
        <SearchHistoryItem
          key={index}
          item={item}
          itemStyle={itemStyle}
          onRemoveFromHistory={removeFromHistory}
        />
      ))}
    </View>
  )
}
