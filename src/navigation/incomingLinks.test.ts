const kOpened = { '+clicked_branch_link': true, $deeplink_path: 'product/9' }

afterEach(() => jest.useRealTimers())

/** Starts the app from a link of the system. The link service tells what that stands for after some time. */
async function start({
  systemLink,
  event,
  after,
}: {
  systemLink: string | null
  event?: object
  after: number
}) {
  jest.useFakeTimers()
  // As at a start: with modules that nobody has used yet.
  jest.resetModules()
  const { default: branch } = require('react-native-branch')
  // Of an earlier start: the service keeps it when the app ends without a farewell.
  branch.getLatestReferringParams.mockResolvedValue({ $deeplink_path: 'product/1' })
  branch.subscribe.mockImplementation((listener: (event: object) => void) => {
    if (event) setTimeout(() => listener({ error: null, params: event }), after)
  })
  require('@/platform/links').links.setAttribution(true)
  const { Linking } = require('react-native')
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(systemLink)
  const { getInitialURL } = require('./incomingLinks')
  const first = getInitialURL()
  await jest.advanceTimersByTimeAsync(2000)
  expect(await getInitialURL()).toBeNull()
  return first
}

test.each([
  {
    name: 'what the link service tells of a web link',
    systemLink: 'https://go.shop.test/x1',
    event: kOpened,
    after: 1500,
    opens: 'corvane://product/9',
  },
  {
    name: 'another link that the service saw',
    systemLink: 'corvane://shop',
    event: { '+non_branch_link': 'corvane://bag' },
    after: 0,
    opens: 'corvane://bag',
  },
  {
    name: 'the system’s link while the service is silent',
    systemLink: 'corvane://shop',
    after: 0,
    opens: 'corvane://shop',
  },
  {
    name: 'nothing that was opened earlier',
    systemLink: null,
    event: { '+clicked_branch_link': false },
    after: 0,
    opens: null,
  },
])('the app opens with $name', async ({ opens, ...given }) => {
  expect(await start(given)).toBe(opens)
})

test('an app that was left opens with the link of its next opening', async () => {
  jest.resetModules()
  const { default: branch } = require('react-native-branch')
  branch.subscribe.mockImplementation((listener: (event: object) => void) => listener({ params: {} }))
  const { Linking } = require('react-native')
  const getSystemLink = jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('corvane://shop')
  require('@/platform/links').links.setAttribution(true)
  const { forgetOpeningLink, getInitialURL } = require('./incomingLinks')
  expect(await getInitialURL()).toBe('corvane://shop')

  forgetOpeningLink()
  getSystemLink.mockResolvedValue('https://go.shop.test/x1')
  branch.subscribe.mock.lastCall[0]({ error: null, params: kOpened })
  expect(await getInitialURL()).toBe('corvane://product/9')
})
