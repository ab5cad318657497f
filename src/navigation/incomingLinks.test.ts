const kFromService = { $deeplink_path: 'product/9' }

afterEach(() => jest.useRealTimers())

test.each([
  ['what the link service says', async () => kFromService, 'corvane://product/9'],
  [
    'another link that the service saw',
    async () => ({ '+non_branch_link': 'corvane://bag' }),
    'corvane://bag',
  ],
  [
    'the system’s link while the service is silent',
    () => new Promise<never>(() => undefined),
    'corvane://shop',
  ],
])('the app opens with %s', async (_, answer, link) => {
  jest.useFakeTimers()
  // As at a start: with modules that nobody has used yet.
  jest.resetModules()
  require('react-native-branch').default.getLatestReferringParams.mockImplementation(answer)
  const { Linking } = require('react-native')
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('corvane://shop')
  const { getInitialURL } = require('./incomingLinks')
  const first = getInitialURL()
  await jest.advanceTimersByTimeAsync(1000)
  expect(await first).toBe(link)
  expect(await getInitialURL()).toBeNull()
})
