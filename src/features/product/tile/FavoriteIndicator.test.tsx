/*
 * Checks that the heart shows the last choice at once while storing lags behind. Fake timers carry
 * the tests over the pause before a choice is sent, and pendingWork gives promises that a test
 * settles by hand, so the heart can be looked at before and after storing ends.
 */
import { act, render, screen, userEvent } from '@testing-library/react-native'
import { iconRegistry } from '@/theme/generated/pictures'
import { FavoriteIndicator, FavoriteIndicatorSize } from './FavoriteIndicator'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

/**
 * Has to be at least the component's own pause, or the waits end before anything is sent.
 */
const kPause = 500
const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time))
const isFilled = () =>
  JSON.stringify(screen.toJSON()).includes(JSON.stringify(iconRegistry.heartBlack)) &&
  !JSON.stringify(screen.toJSON()).includes(`"source":${JSON.stringify(iconRegistry.heart)}`)

/**
 * The work stays unfinished until the test calls resolve or reject, and start counts how often it
 * was asked for.
 */
function pendingWork() {
  const { promise, resolve, reject } = Promise.withResolvers<void>()
  return { start: jest.fn(() => promise), resolve, reject }
}

test('a choice made while another one is being stored follows it, and is what the heart shows', async () => {
  const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime })
  const [adding, removing] = [pendingWork(), pendingWork()]
  await render(
    <FavoriteIndicator
      sizeType={FavoriteIndicatorSize.pip}
      onAdd={adding.start}
      onRemove={removing.start}
      accessibilityLabel="Heart"
    />,
  )
  await user.press(screen.getByRole('button'))
  expect(isFilled()).toBe(true)
  await wait(kPause)
  expect(adding.start).toHaveBeenCalledTimes(1)

  await user.press(screen.getByRole('button'))
  await wait(kPause)
  // The pause is over, yet the removal waits in the queue behind the unfinished adding.
  expect(removing.start).not.toHaveBeenCalled()
  adding.resolve()
  // Moves no time on; it only lets the promise callbacks run.
  await wait(0)
  expect(removing.start).toHaveBeenCalledTimes(1)
  expect(isFilled()).toBe(false)
})

test('a heart that cannot be taken away comes back after its spinner', async () => {
  const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime })
  const removing = pendingWork()
  await render(
    <FavoriteIndicator
      isFavorite
      spinnerOnRemove
      sizeType={FavoriteIndicatorSize.brandsList}
      onRemove={removing.start}
    />,
  )
  await user.press(screen.getByRole('button'))
  expect(screen.queryByRole('button')).toBeNull()
  await wait(kPause)
  // After a refusal the local choice is dropped, and isFavorite, still true, shows again.
  removing.reject(new Error('refused'))
  await wait(0)
  expect(screen.getByRole('button')).toBeOnTheScreen()
  expect(isFilled()).toBe(true)
})

test('a heart that goes over to another item sends the choice for the one before', async () => {
  const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime })
  const added: string[] = []
  const heart = (id: string) => (
    <FavoriteIndicator
      sizeType={FavoriteIndicatorSize.pip}
      itemId={id}
      onAdd={async () => {
        added.push(id)
      }}
    />
  )
  await render(heart('coat'))
  await user.press(screen.getByRole('button'))
  // The same heart gets a new itemId within the pause: the new item is drawn unfilled, while the
  // waiting choice still goes out through the earlier item's onAdd.
  await screen.rerender(heart('dress'))
  expect(isFilled()).toBe(false)
  await wait(kPause)
  expect(added).toEqual(['coat'])
})
