/*
 * Frames a screen with safe area padding, a background and room for the keyboard, around fixed or
 * scrolling content. `Screen` takes the props of the frame for itself and passes the rest to the
 * content that `preset` selects. The scrolling kind measures its view and its content, and an
 * "auto" screen stops scrolling once the content fits.
 */
import { type ComponentRef, type ReactNode, useRef } from 'react'
import {
  type ColorValue,
  KeyboardAvoidingView,
  type KeyboardAvoidingViewProps,
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import type { Edge } from 'react-native-safe-area-context'
import { colors } from '@/theme/colors'
import { utilityStyles } from '@/theme/layout'
import { isIOS } from '@/utils/platform'
import { ScrollToTop } from '../ScreenWrapper/ScrollToTop'
import { useSafeAreaPadding } from '../useSafeAreaPadding'
import { type FitThreshold, useScrollWhenNeeded } from './useScrollWhenNeeded'

type ContentProps = {
  children?: ReactNode
  style?: StyleProp<ViewStyle>
  contentContainerStyle?: StyleProp<ViewStyle>
}

type ScrollingProps = ContentProps & {
  /**
   * Only for scrolling presets; fixed content ignores it, as it does the two props below.
   */
  keyboardShouldPersistTaps?: ScrollViewProps['keyboardShouldPersistTaps']
  /**
   * Spread over the defaults, so a `scrollEnabled` given here overrules what "auto" worked out.
   * The two size handlers and the styles are combined with the screen's own instead.
   */
  ScrollViewProps?: ScrollViewProps
  /** When the content of an "auto" screen counts as fitting. */
  scrollEnabledToggleThreshold?: FitThreshold
}

export type ScreenProps = ScrollingProps & {
  /** "auto" scrolls only when the content does not fit, "scroll" always. */
  preset?: 'fixed' | 'auto' | 'scroll'
  safeAreaEdges?: readonly Edge[]
  backgroundColor?: ColorValue
  keyboardOffset?: number
  /**
   * May replace the behaviour and the offset, while its `style` is added to the flex style.
   */
  KeyboardAvoidingViewProps?: KeyboardAvoidingViewProps
}

export function Screen({
  preset = 'fixed',
  safeAreaEdges,
  backgroundColor = colors.systemBackgroundPrimary,
  keyboardOffset = 0,
  KeyboardAvoidingViewProps: keyboardProps,
  ...content
}: ScreenProps) {
  const $safeArea = useSafeAreaPadding(safeAreaEdges)
  return (
    <View style={[$screen.container, { backgroundColor }, $safeArea]}>
      <KeyboardAvoidingView
        behavior={isIOS ? 'padding' : undefined}
        keyboardVerticalOffset={keyboardOffset}
        {...keyboardProps}
        style={[utilityStyles.flex, keyboardProps?.style]}
      >
        {preset === 'fixed' ? (
          <FixedContent {...content} />
        ) : (
          <ScrollingContent {...content} auto={preset === 'auto'} />
        )}
      </KeyboardAvoidingView>
    </View>
  )
}

const FixedContent = ({ children, style, contentContainerStyle }: ContentProps) => (
  <View style={[$screen.container, style]}>
    <View style={[$screen.content, contentContainerStyle]}>{children}</View>
  </View>
)

/**
 * Holds the measuring in a component of its own, so a fixed screen runs none of these hooks.
 */
function ScrollingContent({
  auto,
  children,
  style,
  contentContainerStyle,
  keyboardShouldPersistTaps = 'handled',
  ScrollViewProps: scrollProps,
  scrollEnabledToggleThreshold,
}: ScrollingProps & { auto: boolean }) {
  // Shared by `ScrollToTop` and the scroll view. It is set after the caller's props are spread, so
  // they cannot take its place.
  const scrollRef = useRef<ComponentRef<typeof ScrollView>>(null)
  // `fits` stays false until both heights are known, so the content can scroll at first. The
  // comparison is strict: in a view of 1000, content of 919 fits and content of 920 still scrolls.
  const { fits, setViewHeight, setContentHeight } = useScrollWhenNeeded(scrollEnabledToggleThreshold)
  return (
    <>
      <ScrollToTop target={scrollRef} />
      <ScrollView
        keyboardShouldPersistTaps={keyboardShouldPersistTaps}
        scrollEnabled={!(auto && fits)}
        {...scrollProps}
        ref={scrollRef}
        onLayout={(event) => {
          // Must run even when the caller has a handler of its own, or "auto" would never learn
          // the height; hence both are called.
          setViewHeight(event.nativeEvent.layout.height)
          scrollProps?.onLayout?.(event)
        }}
        onContentSizeChange={(width, height) => {
          // Content that grows or shrinks later comes through here again, which can turn scrolling
          // on or off.
          setContentHeight(height)
          scrollProps?.onContentSizeChange?.(width, height)
        }}
        style={[$screen.container, scrollProps?.style, style]}
        contentContainerStyle={[$screen.content, scrollProps?.contentContainerStyle, contentContainerStyle]}
      >
        {children}
      </ScrollView>
    </>
  )
}

const $screen = StyleSheet.create({
  container: { flex: 1, width: '100%', height: '100%' },
  content: { justifyContent: 'flex-start', alignItems: 'stretch' },
})
