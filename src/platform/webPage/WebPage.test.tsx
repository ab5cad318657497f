import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Linking, Text, View } from 'react-native'
import type { WebPageProps } from './types'
import { WebPage } from './WebPage'

const kCheckout = 'https://pay.test/checkouts/1'

/** The system's web view, which tests draw as a plain view. */
const systemView = () => screen.container.queryAll(({ props }) => 'onShouldStartLoadWithRequest' in props)[0]!

const show = (props: Partial<WebPageProps>) =>
  render(
    <WebPage
      source={{ uri: kCheckout }}
      renderLoading={() => <Text>Loading</Text>}
      renderFailure={(retry) => <Text onPress={() => retry()}>Again</Text>}
      {...props}
    />,
  )

const tell = (event: string, nativeEvent: object) => fireEvent(systemView(), event, { nativeEvent })

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('only the page that was opened is heard, and with its real address', async () => {
  const onMessage = jest.fn()
  await show({ onMessage })
  const thanks = `${kCheckout}/thank_you`
  // Android may tell of a message before it tells of the page that posted it.
  await tell('message', { data: 'order', url: 'https://pay.test' })
  await fireEvent(systemView(), 'navigationStateChange', { url: thanks, title: 'Thanks', canGoBack: true })
  await tell('message', { data: 'forged', url: 'https://evil.test/thank_you' })
  await tell('message', { data: 'forged', url: 'null' })
  await act(() => jest.runOnlyPendingTimers())
  expect(onMessage.mock.calls).toEqual([[{ data: 'order', url: thanks, origin: 'https://pay.test' }]])
})

test('pages of other origins are heard when they are named', async () => {
  const onMessage = jest.fn()
  await show({ onMessage, messageOrigins: ['https://shop.test'] })
  for (const url of ['https://shop.test/orders/1', 'https://evil.test/orders/1']) {
    await tell('message', { data: 'order', url })
  }
  await act(() => jest.runOnlyPendingTimers())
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

test('a link to the phone opens its program, but a page that only claims to have such an address does not', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue()
  await show({})
  Object.assign(View.prototype, { stopLoading: jest.fn() })
  await tell('loadStart', { url: 'tel:900', canGoBack: false })
  expect(openURL).not.toHaveBeenCalled()
  expect(systemView().props.onShouldStartLoadWithRequest({ url: 'tel:911', lockIdentifier: 1 })).toBe(false)
  expect(openURL.mock.calls).toEqual([['tel:911']])
})

test('a refused page that Android opened all the same is not shown, and its screen hears of it once', async () => {
  const onShouldStart = jest.fn(() => false)
  await show({ onShouldStart })
  const url = 'https://pay.test/login'
  Object.assign(View.prototype, { stopLoading: jest.fn() })
  systemView().props.onShouldStartLoadWithRequest({ url, lockIdentifier: 1 })
  await tell('loadStart', { url, canGoBack: false })
  expect(screen.getByText('Again')).toBeOnTheScreen()
  expect(onShouldStart).toHaveBeenCalledTimes(1)
})

test('a file that the page has made is handed over also when the page only leads to it', async () => {
  const injectJavaScript = jest.fn()
  Object.assign(View.prototype, { injectJavaScript })
  await show({})
  const url = 'blob:https://pay.test/1'
  expect(systemView().props.onShouldStartLoadWithRequest({ url, lockIdentifier: 1 })).toBe(false)
  await tell('openWindow', { targetUrl: url })
  const handOver = expect.stringContaining(`href: "${url}", download: ''`)
  expect(injectJavaScript.mock.calls).toEqual([[handOver], [handOver]])
})

test('a private page leaves the cookies of the others alone', async () => {
  await show({ privateBrowsing: true })
  expect(systemView().props.incognito).toBeFalsy()
})

test('a page that takes too long can be tried again, and is shown when it comes after all', async () => {
  await show({})
  expect(screen.getByText('Loading')).toBeOnTheScreen()
  await act(() => jest.advanceTimersByTime(15_000))
  expect(screen.getByText('Again')).toBeOnTheScreen()
  await tell('load', { url: kCheckout })
  expect(screen.queryByText('Again')).toBeNull()
})

test('blocked origins are kept out of frames too, where the system asks for those', async () => {
  await show({ blockedOrigins: ['https://*.ads.test'] })
  const mayStart = (url: string, isTopFrame: boolean) =>
    systemView().props.onShouldStartLoadWithRequest({ url, isTopFrame })
  expect(mayStart('https://a.ads.test/', false)).toBe(false)
  expect(mayStart('https://a.ads.test/', true)).toBe(false)
  expect(mayStart('https://video.test/', false)).toBe(true)
})

// In the order in which Android tells them.
const failures: Record<string, [event: string, details?: object][]> = {
  'that is out of reach': [['load'], ['error'], ['loadStart']],
  'in whose place the server sent an error': [['httpError', { statusCode: 503 }], ['loadStart'], ['load']],
}

describe.each(Object.entries(failures))('a page %s', (_, news) => {
  const fail = async (url: string) => {
    for (const [event, details] of news) await tell(event, { url, canGoBack: false, ...details })
  }

  test('has failed until another one comes', async () => {
    await show({})
    await fail(kCheckout)
    expect(screen.getByText('Again')).toBeOnTheScreen()
    const url = `${kCheckout}/other`
    await tell('loadStart', { url, canGoBack: true })
    expect(screen.getByText('Loading')).toBeOnTheScreen()
    await tell('load', { url })
    expect(screen.queryByText(/Again|Loading/)).toBeNull()
  })

  test('is reloaded when a link led there, else its source is opened anew', async () => {
    const reload = jest.fn()
    Object.assign(View.prototype, { reload })
    await show({ source: { uri: kCheckout, method: 'POST', body: 'a=1' } })
    await fail(kCheckout)
    const failedView = systemView()
    await fireEvent.press(screen.getByText('Again'))
    expect(systemView()).not.toBe(failedView)
    await tell('loadStart', { url: kCheckout, canGoBack: false })
    await tell('load', { url: kCheckout })
    expect(screen.queryByText(/Again|Loading/)).toBeNull()

    const url = `${kCheckout}/other`
    systemView().props.onShouldStartLoadWithRequest({ url, lockIdentifier: 1 })
    await fail(url)
    expect(reload).not.toHaveBeenCalled()
    await fireEvent.press(screen.getByText('Again'))
    expect(reload).toHaveBeenCalledTimes(1)
  })
})
