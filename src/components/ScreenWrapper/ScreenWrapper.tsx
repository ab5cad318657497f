/*
 * Frames a screen with safe area padding and, on request, keyboard avoidance, around a body that
 * scrolls or stands still. A scrolling body shares one ref between the scroll view, the tab
 * button's scroll to top and the context through which blocks inside can scroll the screen. Each
 * layer passes on the props it does not use itself.
 */
import { type ComponentRef, type ReactNode, useRef } from 'react'
import { type ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import Animated, { type AnimatedScrollViewProps } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { colors } from '@/theme/colors'
import { utilityStyles } from '@/theme/layout'
import { KeyAvoidingView, type KeyAvoidingViewProps } from '../KeyAvoidingView'
import { useSafeAreaPadding } from '../useSafeAreaPadding'
import { ScrollToTop } from './ScrollToTop'
import { ScrollContextProvider } from './scrollContext'

type ScrollingProps = {
  children?: ReactNode
  /** Keeps a bar of the height of the status bar above what scrolls. */
  emulateSafeHeader?: boolean
  /**
   * Set after `scrollViewProps`, so a refresh control given in there is replaced, even when this
   * one is left out.
   */
  refreshControl?: AnimatedScrollViewProps['refreshControl']
  /**
   * A `contentContainerStyle` in here replaces both the flex style and the prop below.
   */
  scrollViewProps?: AnimatedScrollViewProps
  contentContainerStyle?: StyleProp<ViewStyle>
}

export type ScreenWrapperProps = ScrollingProps & {
  disableScroll?: boolean
  /** Beside left and right, which are always kept clear. */
  safeAreaEdges?: readonly ('top' | 'bottom')[]
  enableKeyAvoid?: boolean
  /**
   * Used only with `enableKeyAvoid`; a `style` in it replaces the flex style.
   */
  keyboardAvoidingViewProps?: KeyAvoidingViewProps
  style?: StyleProp<ViewStyle>
}

/** The frame of nearly every screen. */
export function ScreenWrapper({
  disableScroll,
  safeAreaEdges = [],
  enableKeyAvoid,
  keyboardAvoidingViewProps,
  style,
  ...content
}: ScreenWrapperProps) {
  // With `['bottom']` this pads left, right and bottom. The result is laid after `style` and wins
  // where both set the same padding.
  const $safeArea = useSafeAreaPadding(['left', 'right', ...safeAreaEdges])
  // A body that does not scroll uses only `children` and `contentContainerStyle`. It also provides
  // no scroll context, so calls from inside do not move it.
  const body = disableScroll ? (
    <View style={[utilityStyles.flex, content.contentContainerStyle]}>{content.children}</View>
  ) : (
    <ScrollingContent {...content} />
  )
  return (
    <View style={[$screenWrapper.container, style, $safeArea]}>
      {enableKeyAvoid ? (
        <KeyAvoidingView ignoreBottomInset style={utilityStyles.flex} {...keyboardAvoidingViewProps}>
          {body}
        </KeyAvoidingView>
      ) : (
        <View style={utilityStyles.flex}>{body}</View>
      )}
    </View>
  )
}

/**
 * The bar for `emulateSafeHeader` has to stay the first child, because index 0 is what is made
 * sticky. The caller's own `stickyHeaderIndices` apply only without that bar.
 */
function ScrollingContent({
  children,
  emulateSafeHeader,
  refreshControl,
  scrollViewProps,
  contentContainerStyle,
}: ScrollingProps) {
  const scrollRef = useRef<ComponentRef<typeof ScrollView>>(null)
  // The height of the bar, so that it covers just the top inset.
  const { top } = useSafeAreaInsets()
  return (
    <ScrollContextProvider scrollRef={scrollRef}>
      <ScrollToTop target={scrollRef} />
      <Animated.ScrollView
        contentContainerStyle={[utilityStyles.flexGrow, contentContainerStyle]}
        keyboardShouldPersistTaps="handled"
        {...scrollViewProps}
        ref={scrollRef}
        refreshControl={refreshControl}
        stickyHeaderIndices={emulateSafeHeader ? [0] : scrollViewProps?.stickyHeaderIndices}
      >
        {emulateSafeHeader && <View style={[$screenWrapper.safeHeader, { height: top }]} />}
        {children}
      </Animated.ScrollView>
    </ScrollContextProvider>
  )
}

const $screenWrapper = StyleSheet.create({
  container: { flex: 1, backgroundColor: colors.systemBackgroundPrimary },
  safeHeader: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    backgroundColor: colors.systemBackgroundPrimary,
  },
})
