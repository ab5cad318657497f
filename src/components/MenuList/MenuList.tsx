import { type StyleProp, View, type ViewStyle } from 'react-native'
import { Text } from '../Text'
import { MenuListItem } from './MenuListItem'
import { getTitleString, type MenuItem } from './menuItems'
import { $menuList } from './styles'
import { useMenuRouting } from './useMenuRouting'

type Props = {
  items: readonly MenuItem[]
  title?: MenuItem['title']
  /** Told after a screen was opened. */
  onPress?: (item: MenuItem) => void
  style?: StyleProp<ViewStyle>
}

export function MenuList({ items, title, onPress, style }: Props) {
  const follow = useMenuRouting(onPress)
  return (
    <View style={[$menuList.list, style]}>
      {title && (
        <Text
          type="bodySmMedium"
          secondary
          uppercase
          accessibilityRole="header"
          text={getTitleString(title)}
          style={$menuList.title}
        />
      )}
      {items.map((item) => (
        <MenuListItem key={item.name} item={item} onPress={follow} />
      ))}
    </View>
  )
}
