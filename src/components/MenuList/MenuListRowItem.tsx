import { Image } from 'react-native'
import { Touchable } from '../Touchable'
import { getTitleString, type MenuItem } from './menuItems'
import { $menuList } from './styles'

type Props = { item: MenuItem; onPress: (item: MenuItem) => void }

export const MenuListRowItem = ({ item, onPress }: Props) => (
  <Touchable
    accessibilityLabel={getTitleString(item.title) ?? item.name}
    activeOpacity={0.5}
    hitSlop="auto"
    onPress={() => onPress(item)}
    style={[$menuList.iconButton, item.style]}
  >
    <Image source={item.icon} resizeMode="contain" style={$menuList.iconButtonImage} />
  </Touchable>
)
