/*
 * Checks which texts are read out as they come, change and move between pages, by way of the
 * mocked `announceForAccessibility`. `Page` puts the given texts on the first page of a pager and
 * "Behind" on the second, and `heard` collects what was said since it was last called.
 */
import { act, render } from '@testing-library/react-native'
import { createRef } from 'react'
import { AccessibilityInfo, View } from 'react-native'
import { Pager, type PagerRef } from '../TabBar'
import { Text } from '../Text'

const say = jest.mocked(AccessibilityInfo.announceForAccessibility)
const pager = createRef<PagerRef>()

const Page = ({ texts }: { texts: string[] }) => (
  <Pager ref={pager}>
    <View>
      {texts.map((text, index) => (
        <Text key={index} announced text={text} />
      ))}
    </View>
    <Text announced text="Behind" />
  </Pager>
)

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

/**
 * The announcements wait for a timer, so the pending ones are run first. `splice(0)` empties the
 * list of calls while returning it, which keeps one expectation from seeing the texts of the one
 * before.
 */
const heard = async () => {
  await act(async () => jest.runOnlyPendingTimers())
  return say.mock.calls.splice(0).flat()
}

test('texts are read out together when they come, once, and not from a page that is covered', async () => {
  const { rerender } = await render(<Page texts={['No name', 'No city', 'No city']} />)
  expect(await heard()).toEqual(['No name\nNo city'])
  await rerender(<Page texts={['No name', 'No city']} />)
  expect(await heard()).toEqual([])
  // The index as key keeps the second text mounted, so this is a change within one component; the
  // unchanged "No name" stays silent.
  await rerender(<Page texts={['No name', 'No such city']} />)
  expect(await heard()).toEqual(['No such city'])

  await act(async () => pager.current?.setPage(1))
  expect(await heard()).toEqual(['Behind'])
  // The first page is covered by now, so its changed text is held back.
  await rerender(<Page texts={['Nothing', 'No such city']} />)
  expect(await heard()).toEqual([])
})

test('a text that stands elsewhere once the page is arranged anew is no news', async () => {
  const empty = <Text announced text="Your bag is empty!" />
  const { rerender } = await render(<View key="while loading">{empty}</View>)
  expect(await heard()).toEqual(['Your bag is empty!'])
  // The new key makes React unmount the old text and mount a fresh one that has said nothing yet.
  // It is silent only because the same text has just left.
  await rerender(<View key="with products">{empty}</View>)
  expect(await heard()).toEqual([])
})
