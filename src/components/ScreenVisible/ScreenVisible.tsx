import { NavigationContext } from '@react-navigation/native'
import { type ComponentType, createContext, type ReactNode, use, useEffect, useState } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'

const VisibleContext = createContext(true)

type ProviderProps = { forceNotVisible?: boolean; children?: ReactNode }

/**
 * Tells the blocks inside whether their content is worth drawing. It is from the first time that the screen comes into
 * view, and stays so below other screens: a shopper who comes back finds everything where it was.
 */
export const ScreenVisibleProvider = ({ forceNotVisible = false, children }: ProviderProps) => (
  <VisibleContext value={useHasAppeared() && !forceNotVisible}>{children}</VisibleContext>
)

function useHasAppeared() {
  const navigation = use(NavigationContext)
  const [hasAppeared, setHasAppeared] = useState(() => navigation?.isFocused() ?? true)
  useEffect(() => navigation?.addListener('focus', () => setHasAppeared(true)), [navigation])
  return hasAppeared
}

type ViewProps = { style?: StyleProp<ViewStyle>; GhostComponent?: ComponentType; children?: ReactNode }

export function ScreenVisibleView({ style, GhostComponent, children }: ViewProps) {
  const isVisible = use(VisibleContext)
  return <View style={style}>{isVisible ? children : GhostComponent && <GhostComponent />}</View>
}
