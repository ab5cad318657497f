/*
 * Draws a horizontally paged list with optional dots and arrows. The width goes through
 * `measureCarousel`, whose result sizes the items and feeds `useCarouselPage`; the resulting
 * `page` drives the indicator, the arrows and the fade. Arrows and controller only ask the list to
 * scroll, and the page changes once the list reports the movement. A lone item takes a simpler
 * path without a list.
 */
import { type ComponentType, useEffect, useEffectEvent, useState } from 'react'
import { type FlatListProps, type ListRenderItem, type StyleProp, View, type ViewStyle } from 'react-native'
import Animated from 'react-native-reanimated'
import { useAppSize } from '@/platform/appSize'
import { CarouselList } from '@/platform/carousel'
import { dataKeyExtractor } from '@/utils/lists'
import type { PageIndicatorProps } from '../PageIndicator'
import { Arrow } from './Arrow'
import { measureCarousel } from './measures'
import { $multiCarousel } from './styles'
import { type CarouselController, type SlideChange, useCarouselPage } from './useCarouselPage'
import { useUpdateFade } from './useUpdateFade'

/**
 * The footer is more than an ornament here: it counts as one more item when the pages are
 * measured.
 */
type ListProps<Item> = Pick<
  FlatListProps<Item>,
  | 'accessible'
  | 'accessibilityHint'
  | 'accessibilityLabel'
  | 'accessibilityRole'
  | 'contentContainerStyle'
  | 'ListFooterComponent'
  | 'ListFooterComponentStyle'
  | 'removeClippedSubviews'
  // 0 for a list without controls in it, which keys could not reach otherwise
  | 'tabIndex'
>

export type MultiCarouselProps<Item> = ListProps<Item> & {
  /**
   * Null or undefined draws nothing at all, while an empty array still draws the outer container.
   */
  data?: readonly Item[] | null
  renderItem: ListRenderItem<Item>
  keyExtractor?: (item: Item, index: number) => string
  /** A fraction shows a part of the next item. "auto": as many of `itemWidth` as fit. */
  itemsPerPage?: number | 'auto'
  /**
   * Counts only with `itemsPerPage` set to "auto"; otherwise the item width is derived from the
   * carousel's width.
   */
  itemWidth?: number
  /** Room for the start of the next page; on both sides in `centerMode`. */
  peekSize?: number
  centerMode?: boolean
  PageIndicatorComponent?: ComponentType<PageIndicatorProps>
  dotStyle?: StyleProp<ViewStyle>
  dotActiveStyle?: StyleProp<ViewStyle>
  pageIndicatorStyle?: StyleProp<ViewStyle>
  showArrow?: boolean
  /** Off: only the arrows and the controller change the page. */
  swipeEnabled?: boolean
  /**
   * The container style goes to the touch area and the arrow style to the chevron inside it; the
   * same holds for the next arrow.
   */
  prevArrowContainerStyle?: StyleProp<ViewStyle>
  prevArrowStyle?: StyleProp<ViewStyle>
  nextArrowContainerStyle?: StyleProp<ViewStyle>
  nextArrowStyle?: StyleProp<ViewStyle>
  prevArrowOnBlur?: () => void
  nextArrowOnBlur?: () => void
  onSlideChange?: (change: SlideChange) => void
  /**
   * Called on mounting and again when the page, the page width or the page count changes. A
   * controller kept from an earlier call still works with the old numbers.
   */
  carouselController?: (controller: CarouselController) => void
  /**
   * Called with `true` once a layout has given a width above 0, and again when the width or the
   * page width changes after that.
   */
  setIsReadyToScroll?: (ready: boolean) => void
  /** Lets a new list fade in when its current item only looks different. */
  itemsAreEqual?: (a: Item, b: Item) => boolean
  style?: StyleProp<ViewStyle>
  itemStyle?: StyleProp<ViewStyle>
  dataSet?: Record<string, string>
}

/** What is in view, and as much again on each side */
const kDrawnWidths = 3

/**
 * The check stands in a component of its own so that the hooks below run only with data. Data that
 * goes away unmounts the carousel, so its page starts at 0 when data returns.
 */
export function MultiCarousel<Item>(props: MultiCarouselProps<Item>) {
  return props.data ? <MeasuredCarousel {...props} data={props.data} /> : null
}

function MeasuredCarousel<Item>({
  data,
  renderItem,
  keyExtractor = dataKeyExtractor,
  itemsPerPage = 'auto',
  itemWidth = 175,
  peekSize = 0,
  centerMode,
  PageIndicatorComponent,
  dotStyle,
  dotActiveStyle,
  pageIndicatorStyle,
  showArrow,
  prevArrowContainerStyle,
  prevArrowStyle,
  nextArrowContainerStyle,
  nextArrowStyle,
  prevArrowOnBlur,
  nextArrowOnBlur,
  onSlideChange,
  carouselController,
  setIsReadyToScroll,
  itemsAreEqual,
  ListFooterComponentStyle,
  removeClippedSubviews = true,
  style,
  itemStyle,
  ...listProps
}: MultiCarouselProps<Item> & { data: readonly Item[] }) {
  const window = useAppSize()
  // 0 means not measured yet. Both ways of drawing set it on layout, so the measures follow later
  // changes of size.
  const [width, setWidth] = useState(0)
  // Most carousels are as wide as the window: their first drawing is then the final one.
  const measures = measureCarousel({
    itemsCount: data.length + (listProps.ListFooterComponent ? 1 : 0),
    width: width || window.width,
    itemsPerPage,
    itemWidth,
    peekSize,
    centerMode,
  })
  const { page, controller, list, listEvents } = useCarouselPage(measures, onSlideChange)
  const $fade = useUpdateFade(data, page, itemsAreEqual)

  const { pageWidth, pageCount } = measures
  // An effect event reads the latest controller and callback, so a new callback function alone
  // does not cause another handover.
  const handOverController = useEffectEvent(() => carouselController?.(controller))
  // biome-ignore lint/correctness/useExhaustiveDependencies: owners get a new controller when one of these changes
  useEffect(() => {
    handOverController()
  }, [page, pageWidth, pageCount])
  const tellReady = useEffectEvent(() => setIsReadyToScroll?.(true))
  useEffect(() => {
    // Before the first layout the measures rest on the window's width, so readiness waits for the
    // real one.
    if (width > 0 && pageWidth > 0) tellReady()
  }, [width, pageWidth])

  // With a width of 375, two items per page and a peek of 48, an item gets (375 - 48) / 2 = 163.5.
  // `itemStyle` comes later and wins: a width in it would no longer match the measured pages.
  const $item = [{ width: measures.itemWidth }, itemStyle]
  // A last card makes a row of a single item too.
  if (data.length < (listProps.ListFooterComponent ? 1 : 2)) {
    // Reached with no items, or with one item and no last card. The hooks above have run by then,
    // so their order stays the same when the list grows or shrinks past this limit.
    return (
      <View
        style={[$multiCarousel.containerSingleItem, style]}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      >
        <View style={$item}>
          {data.length === 1 && renderItem({ item: data[0] as Item, index: 0, separators: kNoSeparators })}
        </View>
      </View>
    )
  }
  // Items and last card share one measured width, because page offsets are multiples of it. The
  // arrows call the controller without arguments, so a press event never arrives as its options.
  // Page 0 has no previous arrow and the last page no next one.
  return (
    <Animated.View
      style={[$multiCarousel.container, style, $fade]}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      <CarouselList
        {...listProps}
        {...listEvents}
        ref={list}
        data={data}
        keyExtractor={keyExtractor}
        itemWidth={measures.itemWidth}
        itemsPerStep={measures.itemsPerStep}
        initialNumToRender={measures.itemsInView}
        maxToRenderPerBatch={measures.itemsInView}
        windowSize={kDrawnWidths}
        removeClippedSubviews={removeClippedSubviews}
        ListFooterComponentStyle={[{ width: measures.itemWidth }, ListFooterComponentStyle]}
        renderItem={(info) => <View style={$item}>{renderItem(info)}</View>}
      />
      {PageIndicatorComponent && (
        <PageIndicatorComponent
          currentIndex={page}
          itemsCount={pageCount}
          dotStyle={dotStyle}
          dotActiveStyle={dotActiveStyle}
          style={pageIndicatorStyle}
        />
      )}
      {showArrow && page !== 0 && (
        <Arrow
          direction="previous"
          onPress={() => controller.goToPrev()}
          onBlur={prevArrowOnBlur}
          containerStyle={prevArrowContainerStyle}
          style={prevArrowStyle}
        />
      )}
      {showArrow && page !== pageCount - 1 && (
        <Arrow
          direction="next"
          onPress={() => controller.goToNext()}
          onBlur={nextArrowOnBlur}
          containerStyle={nextArrowContainerStyle}
          style={nextArrowStyle}
        />
      )}
    </Animated.View>
  )
}

const nothing = () => undefined
/**
 * `renderItem` is typed to receive a list's separator callbacks; a lone item has no separators, so
 * these do nothing.
 */
const kNoSeparators = { highlight: nothing, unhighlight: nothing, updateProps: nothing }
