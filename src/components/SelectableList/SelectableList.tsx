import { type StyleProp, View, type ViewStyle } from 'react-native'
import { utilityStyles } from '@/theme/layout'
import { SelectableRow, type SelectableRowProps } from './SelectableRow'

type Item = { id?: string | number; title: string }

type Props<ListItem extends Item> = {
  items: readonly ListItem[]
  selectedId?: ListItem['id']
  onChange: (item: ListItem) => void
  itemProps?: Partial<SelectableRowProps>
  style?: StyleProp<ViewStyle>
}

/** Rows of which one is chosen. */
export const SelectableList = <ListItem extends Item>({
  items,
  selectedId,
  onChange,
  itemProps,
  style,
}: Props<ListItem>) => (
  <View style={[utilityStyles.flexGrow, style]}>
    {items.map((item, position) => (
      <SelectableRow
        key={item.id || position}
        title={item.title}
        selected={item.id === selectedId}
        onPress={() => onChange(item)}
        {...itemProps}
      />
    ))}
  </View>
)
