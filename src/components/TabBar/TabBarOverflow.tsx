import { Pressable, ScrollView, type StyleProp, type ViewStyle } from 'react-native'
import { translate } from '@/i18n'
import { controls } from '@/platform/controls'
import { Text } from '../Text'
import { $tabBarLeftAligned } from './styles'
import type { TabRoute } from './useTabState'

type Props = {
  routes: readonly TabRoute[]
  active?: string
  onPress?: (key: string) => void
  style?: StyleProp<ViewStyle>
}

/** For tabs that may need more room than the screen has. */
export const TabBarOverflow = ({ routes, active, onPress, style }: Props) => (
  <ScrollView
    horizontal
    accessibilityRole="tablist"
    showsHorizontalScrollIndicator={false}
    style={$tabBarLeftAligned.scroll}
    contentContainerStyle={[$tabBarLeftAligned.container, style]}
  >
    {routes.map(({ key, title }) => (
      <Pressable
        key={key}
        accessibilityLabel={translate('a11y.tabCta', { title })}
        accessibilityRole="tab"
        aria-selected={key === active}
        onPress={() => onPress?.(key)}
        {...controls.pressBySpace(() => onPress?.(key))}
        style={({ pressed }) => [
          $tabBarLeftAligned.tab,
          key === active && $tabBarLeftAligned.activeTab,
          pressed && $tabBarLeftAligned.pressedTab,
        ]}
      >
        <Text type={key === active ? 'bodyMedium' : 'body'} text={title} />
      </Pressable>
    ))}
  </ScrollView>
)
