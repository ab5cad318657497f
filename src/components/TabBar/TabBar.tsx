import { useState } from 'react'
import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native'
import { translate } from '@/i18n'
import { controls } from '@/platform/controls'
import { timing } from '@/theme/layout'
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

/** Marks the touched tab at once, since what it shows may take a moment, until the finger slides off it. */
export function TabBar({
  routes,
  active,
  onPress,
  onTabChangeStart,
  // More does not fit a tab.
  maxFontSizeMultiplier = 1.3,
  style,
}: Props) {
  const [touched, setTouched] = useState<string>()
  const [pressed, setPressed] = useState({ key: active, active })
  if (active !== pressed.active) setPressed({ key: active, active })
  const highlighted = touched ?? pressed.key
  const press = (key: string) => {
    setPressed({ key, active })
    onPress?.(key)
  }
  const release = (key: string) => setTouched((last) => (last === key ? undefined : last))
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
            setTouched(key)
            onTabChangeStart?.()
          }}
          // A browser tells of the press only after the finger has left.
          onPressOut={() => setTimeout(release, timing.quickest, key)}
          onPress={() => press(key)}
          {...controls.pressBySpace(() => press(key))}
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
