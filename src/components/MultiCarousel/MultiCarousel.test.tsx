/*
 * Checks the carousel through what it renders, with fake timers driving the scroll delay.
 * `drawCarousel` renders and reports a layout 300 wide, and the controller caught from the
 * callback gives the commands. `scrollToOffset` is mocked where commands are tested, so a page
 * changes only when `scrollTo` sends the scroll event itself.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { FlatList } from 'react-native'
import { PageIndicator } from '../PageIndicator'
import { Text } from '../Text'
import { type CarouselController, MultiCarousel } from '.'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const kWidth = 300
const items = (count: number) => Array.from({ length: count }, (_, index) => ({ id: `item ${index}` }))

let controller: CarouselController
const onSlideChange = jest.fn()
const carousel = (count: number, lastCard?: ReactElement) => (
  <MultiCarousel
    ListFooterComponent={lastCard}
    accessibilityLabel="Carousel"
    data={items(count)}
    itemsPerPage={1}
    showArrow
    PageIndicatorComponent={PageIndicator}
    onSlideChange={onSlideChange}
    carouselController={(latest) => {
      // Replaced at each handover, so the tests command the controller that knows the current
      // page.
      controller = latest
    }}
    renderItem={({ item }) => <Text text={item.id} />}
  />
)

const scrollTo = (page: number, count: number) =>
  fireEvent.scroll(screen.getByLabelText('Carousel'), {
    nativeEvent: {
      contentOffset: { x: page * kWidth, y: 0 },
      contentSize: { width: count * kWidth, height: 100 },
      layoutMeasurement: { width: kWidth, height: 100 },
    },
  })

async function drawCarousel(count: number, lastCard?: ReactElement) {
  const drawn = await render(carousel(count, lastCard))
  await fireEvent(drawn.root!, 'layout', {
    nativeEvent: { layout: { x: 0, y: 0, width: kWidth, height: 100 } },
  })
  return drawn
}

test('the controller scrolls 100 ms later, never past the ends', async () => {
  const scrolled = jest.spyOn(FlatList.prototype, 'scrollToOffset').mockImplementation()
  await drawCarousel(3)
  await act(async () => {
    // On page 0 this resolves to the current page and schedules nothing; `goTo(2)` then leads to 2
    // × 300 = 600.
    controller.goToPrev()
    controller.goTo(2, { animated: false })
    jest.advanceTimersByTime(99)
  })
  expect(scrolled).not.toHaveBeenCalled()
  await act(async () => jest.advanceTimersByTime(1))
  expect(scrolled.mock.calls).toEqual([[{ offset: 600, animated: false }]])

  // 600 + 300 reaches the content width of 900, which makes this the last page.
  await scrollTo(2, 3)
  expect(onSlideChange.mock.calls).toEqual([[{ currentIndex: 0, nextIndex: 2 }]])
  expect(screen.queryByRole('button', { name: 'Next' })).toBeNull()
  // The target is clamped to the page already shown, so no timer starts and the count stays at 1.
  await act(async () => {
    controller.goToNext()
    jest.runAllTimers()
  })
  expect(scrolled).toHaveBeenCalledTimes(1)
})

test('a last card is one more item to come to', async () => {
  const scrolled = jest.spyOn(FlatList.prototype, 'scrollToOffset').mockImplementation()
  await drawCarousel(2, <Text text="View All" />)
  // The content is three widths wide: two items and the last card.
  await scrollTo(1, 3)
  await act(async () => {
    controller.goToNext()
    jest.runAllTimers()
  })
  expect(scrolled).toHaveBeenLastCalledWith({ offset: 600, animated: true })
})

test('a list that shrinks keeps its page within the pages that are left', async () => {
  const { rerender } = await drawCarousel(6)
  await scrollTo(5, 6)
  // Page 5 is out of range with three pages left; the hook moves it to 2 while rendering, without
  // a scroll event.
  await rerender(carousel(3))
  expect(screen.queryByRole('button', { name: 'Next' })).toBeNull()
  expect(screen.getByRole('button', { name: 'Previous' })).toBeOnTheScreen()

  // One item without a last card is drawn without a list, hence without arrows.
  await rerender(carousel(1))
  expect(screen.getByText('item 0')).toBeOnTheScreen()
  expect(screen.queryByRole('button')).toBeNull()
})
