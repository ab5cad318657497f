import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Text, View } from 'react-native'
import type { WebPageProps } from './types'
import { WebPage } from './WebPage'

const kCheckout = 'https://pay.test/checkouts/1'

/** The system's web view, which tests draw as a plain view. */
const systemView = () => screen.container.queryAll(({ props }) => 'onShouldStartLoadWithRequest' in props)[0]!

const show = (props: Partial<WebPageProps>) => render(<WebPage source={{ uri: kCheckout }} {...props} />)

test('only the page that was opened is heard, and with its real address', async () => {
  const onMessage = jest.fn()
  await show({ onMessage })
  const thanks = `${kCheckout}/thank_you`
  await fireEvent(systemView(), 'navigationStateChange', { url: thanks, title: 'Thanks', canGoBack: true })
  const post = (data: string, url: string) =>
    fireEvent(systemView(), 'message', { nativeEvent: { data, url } })
  await post('order', 'https://pay.test')
  await post('forged', 'https://evil.test/thank_you')
  await post('forged', 'null')
  expect(onMessage.mock.calls).toEqual([[{ data: 'order', url: thanks, origin: 'https://pay.test' }]])
})

test('pages of other origins are heard when they are named', async () => {
  const onMessage = jest.fn()
  await show({ onMessage, messageOrigins: ['https://shop.test'] })
  for (const url of ['https://shop.test/orders/1', 'https://evil.test/orders/1']) {
    await fireEvent(systemView(), 'message', { nativeEvent: { data: 'order', url } })
  }
  expect(onMessage.mock.calls).toEqual([
    [{ data: 'order', url: 'https://shop.test/orders/1', origin: 'https://shop.test' }],
  ])
})

test.each([
  ['https://pay.test/other', true],
  ['https://shop.test/', true],
  ['https://shop.test/account/login', false],
  ['https://evil.test/', false],
  ['intent://scan/#Intent;end', false],
])('moving on to %s is allowed: %s', async (url, allowed) => {
  await show({ originWhitelist: ['https://shop.test'], onShouldStart: (next) => !next.endsWith('/login') })
  // As Android asks: it does not say which frame wants to go.
  expect(systemView().props.onShouldStartLoadWithRequest({ url, lockIdentifier: 1 })).toBe(allowed)
})

test('a refused page that Android opened all the same is not shown, and its screen hears of it once', async () => {
  const onShouldStart = jest.fn(() => false)
  await show({ onShouldStart, renderFailure: () => <Text>Again</Text> })
  const url = 'https://pay.test/login'
  Object.assign(View.prototype, { stopLoading: jest.fn() })
  systemView().props.onShouldStartLoadWithRequest({ url, lockIdentifier: 1 })
  await fireEvent(systemView(), 'loadStart', { nativeEvent: { url, canGoBack: false } })
  expect(screen.getByText('Again')).toBeOnTheScreen()
  expect(onShouldStart).toHaveBeenCalledTimes(1)
})

test('a private page leaves the cookies of the others alone', async () => {
  await show({ privateBrowsing: true })
  expect(systemView().props.incognito).toBeFalsy()
})

test('a page that takes too long can be tried again, and is shown when it comes after all', async () => {
  jest.useFakeTimers()
  await show({
    renderLoading: () => <Text>Loading</Text>,
    renderFailure: () => <Text>Again</Text>,
  })
  expect(screen.getByText('Loading')).toBeOnTheScreen()
  await act(() => jest.advanceTimersByTime(15_000))
  expect(screen.getByText('Again')).toBeOnTheScreen()
  await fireEvent(systemView(), 'load', { nativeEvent: { url: kCheckout } })
  expect(screen.queryByText('Again')).toBeNull()
  jest.useRealTimers()
})
