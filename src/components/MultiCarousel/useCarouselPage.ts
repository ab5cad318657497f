import { useEffect, useRef, useState } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import type { CarouselRef } from '@/platform/carousel'
import { isAndroid } from '@/utils/platform'
import { type measureCarousel, pageAt } from './measures'

const kScrollDelay = 100
const kDragDistance = 80
const kDragSpeed = 0.5

type Measures = ReturnType<typeof measureCarousel>
export type SlideChange = { currentIndex: number; nextIndex: number }
type GoToOptions = { animated?: boolean }

/** Works with the measures of its time: hold on to the latest one. */
export type CarouselController = {
  goTo(page: number, options?: GoToOptions): void
  goToNext(options?: GoToOptions): void
  goToPrev(options?: GoToOptions): void
  /** Back to the start of the current page. */
  goToOrigin(options?: GoToOptions): void
}

/** The current page, which follows from the scrolling alone, and the ways to move to another one. */
export function useCarouselPage(measures: Measures, onSlideChange?: (change: SlideChange) => void) {
  const { pageWidth, pageCount } = measures
  const lastPage = Math.max(0, pageCount - 1)
  const list = useRef<CarouselRef>(null)
  const offset = useRef(0)
  const drag = useRef<{ offset: number; page: number }>(undefined)
  const scrolling = useRef<ReturnType<typeof setTimeout>>(undefined)
  const [page, setPage] = useState(0)
  if (page > lastPage) setPage(lastPage)
  useEffect(() => () => clearTimeout(scrolling.current), [])

  const scrollTo = (target: number, options?: { animated?: boolean }) => {
    if (!list.current) return
    clearTimeout(scrolling.current)
    // An arrow hands over its press: only a record that says so switches the animation off.
    const animated = options?.animated ?? true
    scrolling.current = setTimeout(
      () => list.current?.scrollToOffset({ offset: target * pageWidth, animated }),
      kScrollDelay,
    )
  }
  const controller: CarouselController = {
    goTo: (target, options) => target !== page && scrollTo(target, options),
    goToNext: (options) => controller.goTo(Math.min(page + 1, lastPage), options),
    goToPrev: (options) => controller.goTo(Math.max(page - 1, 0), options),
    goToOrigin: (options) => scrollTo(page, options),
  }

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.x
    const contentWidth = nativeEvent.contentSize.width
    const next = pageAt({ ...measures, offset: offset.current, contentWidth })
    if (next === page) return
    onSlideChange?.({ currentIndex: page, nextIndex: next })
    setPage(next)
  }
  const onDragStart = () => {
    drag.current = { offset: offset.current, page }
  }
  const onDragEnd = (speed?: number) => {
    const start = drag.current
    drag.current = undefined
    if (!start || speed === undefined) return
    const way = offset.current - start.offset
    // A long drag has changed the page already: it must not count twice.
    if (way > kDragDistance || speed < -kDragSpeed)
      scrollTo(Math.min(Math.max(start.page + 1, page), lastPage))
    else if (way < -kDragDistance || speed > kDragSpeed) scrollTo(Math.max(Math.min(start.page - 1, page), 0))
    else scrollTo(start.page)
  }
  return { page, controller, list, listEvents: { onScroll, ...(isAndroid && { onDragStart, onDragEnd }) } }
}
