import { useState } from 'react'
import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native'
import { translate } from '@/i18n'
import { controls } from '@/platform/controls'
import { Text } from '../Text'
import { $tabBar } from './styles'
import type { TabRoute } from './useTabState'

type Props = {
  routes: readonly TabRoute[]
  active?: string
  onPress?: (key: string) => void
  /** A finger has come down on a tab. */
  onTabChangeStart?: () => void
  maxFontSizeMultiplier?: number
  style?: StyleProp<ViewStyle>
}

/** Marks the touched tab at once: what it shows may take a moment. */
export function TabBar({
  routes,
  active,
  onPress,
  onTabChangeStart,
  // More does not fit a tab.
  maxFontSizeMultiplier = 1.3,
  style,
}: Props) {
  const [highlighted, setHighlighted] = useState(active)
  const [lastActive, setLastActive] = useState(active)
  if (active !== lastActive) {
    setLastActive(active)
    setHighlighted(active)
  }
  return (
    <View accessibilityRole="tablist" style={[$tabBar.container, style]}>
      {routes.map(({ key, title }) => (
        <Pressable
          key={key}
          accessibilityLabel={translate('a11y.tabCta', { title })}
          accessibilityRole="tab"
          aria-selected={key === highlighted}
          style={[$tabBar.tab, key === highlighted && $tabBar.activeTab]}
          onPressIn={() => {
            setHighlighted(key)
            onTabChangeStart?.()
          }}
          onPress={() => onPress?.(key)}
          {...controls.pressBySpace(() => onPress?.(key))}
        >
          <Text
            type={key === highlighted ? 'bodyMedium' : 'body'}
            center
            numberOfLines={1}
            maxFontSizeMultiplier={maxFontSizeMultiplier}
            text={title}
            style={key === highlighted ? $tabBar.activeTitle : $tabBar.title}
          />
        </Pressable>
      ))}
    </View>
  )
}
