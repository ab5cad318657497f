/*
 * Feeds the scroll view made-up sizes and checks when an "auto" screen may scroll. By default
 * content fits below 92% of the view, here 920, while a `point` of 50 moves the limit to 950.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Screen } from './Screen'

test.each([
  { content: 950, threshold: undefined, scrolls: true },
  { content: 900, threshold: undefined, scrolls: false },
  { content: 940, threshold: { point: 50 }, scrolls: false },
  { content: 960, threshold: { point: 50 }, scrolls: true },
])('content of $content in a view of 1000 scrolls: $scrolls', async ({ content, threshold, scrolls }) => {
  await render(
    <Screen preset="auto" scrollEnabledToggleThreshold={threshold} ScrollViewProps={{ testID: 'scroll' }} />,
  )
  const view = screen.getByTestId('scroll')
  // Both sizes must be reported, because until then the content does not count as fitting.
  await fireEvent(view, 'layout', { nativeEvent: { layout: { height: 1000 } } })
  await fireEvent(view, 'contentSizeChange', 390, content)
  expect(screen.getByTestId('scroll').props.scrollEnabled).toBe(scrolls)
})
