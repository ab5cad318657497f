import { Image, View } from 'react-native'
import { selectIsLoggedIn } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { Text } from '../Text'
import { Touchable } from '../Touchable'
import { MenuListRowItem } from './MenuListRowItem'
import { getTitleString, type MenuItem } from './menuItems'
import { $menuList } from './styles'

type Props = { item: MenuItem; onPress: (item: MenuItem) => void }

export function MenuListItem({ item, onPress }: Props) {
  const isLoggedIn = useAppSelector(selectIsLoggedIn)
  if (item.onlyAuthenticated && !isLoggedIn) return null
  return (
    <View style={[$menuList.row, item.style]}>
      {item.items ? (
        <>
          <Content item={item} />
          <View style={$menuList.iconRow}>
            {item.items.map((button) => (
              <MenuListRowItem key={button.name} item={button} onPress={onPress} />
            ))}
          </View>
        </>
      ) : (
        <Touchable onPress={() => onPress(item)} style={$menuList.press}>
          <Content item={item} />
        </Touchable>
      )}
    </View>
  )
}

const Content = ({ item: { icon, title, titleProps, iconRight, isNew } }: { item: MenuItem }) => (
  <View style={$menuList.content}>
    <View style={$menuList.side}>
      {icon && <Image source={icon} resizeMode="contain" style={$menuList.icon} />}
      <Text {...titleProps} text={getTitleString(title)} />
    </View>
    {isNew && !iconRight && (
      <View style={$menuList.badge}>
        <Text type="bodySmMedium" uppercase tx="menus.newItemBadge" style={$menuList.badgeText} />
      </View>
    )}
    {iconRight && <Image source={iconRight} resizeMode="contain" style={$menuList.iconRight} />}
  </View>
)
