import { Image, type StyleProp, type ViewStyle } from 'react-native'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { translate } from '@/i18n'
import { iconRegistry } from '@/theme/generated/pictures'
import { highlightStr } from './highlightStr'
import { $search } from './styles'
import type { SearchResultItem } from './types'

type Props = {
  item: SearchResultItem
  /** What was typed stands out in the title. */
  inputValue: string
  onPress: () => void
  itemStyle?: StyleProp<ViewStyle>
}

export function SearchResultRow({ item, inputValue, onPress, itemStyle }: Props) {
  const title = item.viewAll ? translate('search.viewAllResult') : item.title
  const pieces = highlightStr(title, item.viewAll ? '' : inputValue)
  return (
    <Touchable
      accessibilityLabel={translate('a11y.search.openResult', { title })}
      onPress={() => onPress()}
      style={[$search.row, itemStyle]}
    >
      <Image source={iconRegistry.searchDark} style={$search.icon} />
      <Text numberOfLines={1} style={$search.title}>
        {pieces.map(({ str, isHighlight }, index) =>
          isHighlight ? <Text key={index} type="bodySemiBold" text={str} /> : str,
        )}
      </Text>
    </Touchable>
  )
}
