/*
 * Runs the CMS hooks against the sandbox, which records requests, makes them fail on demand and
 * lets a test change the content. Hooks are drawn inside DatoClientProvider, and their answers are
 * kept in the one datoQueryClient that the tests share. So the tests cover caching, repeated
 * requests, the shape of errors and missing records from the hook down to the request.
 */
import { sandbox } from '@test/sandbox'
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { renewReadings } from '@/utils/results'
import { datoQueryClient } from './client'
import { DatoClientProvider } from './DatoClientProvider'
import { useAppConfigCms, useColorSwatchCms, usePdpCms, useUrlConfigCms } from './queries'
import { useHomeScreenCms, useLandingPageCms, useStorefrontCms, useVendorCms } from './sizedQueries'

// An answer left in the shared client would satisfy the next test without a request, and old
// requests would spoil its counts. Faults set without a number of times also have to be ended
// here.
beforeEach(async () => {
  datoQueryClient.clear()
  await sandbox.endFaults()
  await sandbox.forgetRequests()
})

const use = <Result, Props>(hook: (props: Props) => Result, initialProps?: Props) =>
  renderHook(hook, { wrapper: DatoClientProvider, initialProps })

test('a document is asked for once, with the headers of the service, however many want it', async () => {
  const { result } = await use(() => [useUrlConfigCms(), useUrlConfigCms()])
  expect(result.current[0]).toMatchObject({ loading: true, error: null, value: undefined })
  await waitFor(() => expect(result.current[1]?.value?.supportEmail).toBe('help@corvane.test'))

  // A second component, drawn after the answer came, has its value at the first look and adds no
  // request to the count below.
  const later = await use(useUrlConfigCms)
  expect(later.result.current).toMatchObject({ loading: false, value: result.current[0]?.value })
  const requests = await sandbox.requests('cms')
  expect(requests).toHaveLength(1)
  expect(requests[0]).toMatchObject({
    operation: 'UrlConfig',
    headers: {
      authorization: 'sandbox-cms',
      'x-exclude-invalid': 'true',
      'x-environment': 'sandbox',
      referer: 'com.corvane.app',
    },
    body: { variables: {} },
  })
})

test('a request that fails is made again by itself', async () => {
  // The fault holds for one request, so the first fails and the second succeeds, which makes the
  // two requests counted at the end.
  await sandbox.fault({ service: 'cms', operation: 'AppConfig', status: 503, times: 1 })
  const { result } = await use(useAppConfigCms)
  // The longer timeout leaves room for the pause before the second request; waitFor gives up after
  // one second by default.
  await waitFor(() => expect(result.current.value?.minSupportedVersion).toBe('1.0.0'), { timeout: 3000 })
  expect(await sandbox.requests('cms', 'AppConfig')).toHaveLength(2)
})

// Four ways to fail: a status with a plain body, GraphQL errors inside a 200, a status whose body
// carries an error code, and a dropped connection, which has no status at all.
test.each([
  { fault: { status: 500, body: 'Sorry' }, message: 'Request failed with status code 500', statusCode: 500 },
  { fault: { errors: [{ message: 'No such field' }] }, message: 'No such field', statusCode: 200 },
  {
    fault: { status: 401, body: { data: [{ attributes: { code: 'INVALID_AUTHORIZATION_HEADER' } }] } },
    message: 'INVALID_AUTHORIZATION_HEADER',
    statusCode: 401,
  },
  { fault: { drop: true }, message: 'Network Error', statusCode: undefined },
])('an end comes to a query that keeps failing: $message', async ({ fault, message, statusCode }) => {
  // No operation and no number of times, so the repeated requests fail too and the hook has to
  // give up.
  await sandbox.fault({ service: 'cms', ...fault })
  const first = await use(useLandingPageCms, 'summer')
  await waitFor(() => expect(first.result.current.loading).toBe(false), { timeout: 5000 })
  const { error, value } = first.result.current
  expect(value).toBeUndefined()
  expect(error).toMatchObject({
    name: 'DatoAPIError',
    message: `[useLandingPageCms]: ${message}`,
    extras: { statusCode },
  })
  // With a status the error names the page it was for. For the dropped connection statusCode is
  // undefined, so the && expects an undefined id as well.
  expect(error?.extras.id).toBe(statusCode && 'summer')
  // Drawing again must hand out the same error object, not an equal one made anew.
  await first.rerender('summer')
  expect(first.result.current.error).toBe(error)

  await sandbox.endFaults()
  // A failure doesn't stick: a component drawn after the fault has ended gets the page.
  const again = await use(useLandingPageCms, 'summer')
  await waitFor(() => expect(again.result.current.value?.header.textPrimary).toBe('Summer'))
})

test('what could not be had is asked for again, and nothing else', async () => {
  await sandbox.fault({ service: 'cms', operation: 'ColorSwatches', status: 500 })
  const { result } = await use(() => [useColorSwatchCms(), useUrlConfigCms()] as const)
  await waitFor(() => expect(result.current[0].error).not.toBeNull(), { timeout: 5000 })
  await sandbox.endFaults()
  // Clears the failed requests and the one for the addresses, so that the last check sees only
  // what the renewal asked for.
  await sandbox.forgetRequests()
  // The void drops whatever renewReadings returns; the waitFor below is what waits for the new
  // answer.
  await act(async () => void renewReadings())
  await waitFor(() => expect(result.current[0].value).toBeDefined())
  // toMatchObject wants arrays of equal length, so a second request, such as one for UrlConfig,
  // would fail this.
  expect(await sandbox.requests('cms')).toMatchObject([{ operation: 'ColorSwatches' }])
})

test('content that editors have not written is no failure, but for the home screen', async () => {
  const missing = ['klarnaPromo', 'deliveryReturnsMessage', 'urlConfig', 'homeScreen']
  await sandbox.data({ cms: missing.map((id) => ({ id, removed: true })) })
  const { result } = await use(() => ({
    pdp: usePdpCms(),
    urls: useUrlConfigCms(),
    page: useLandingPageCms('nowhere'),
    home: useHomeScreenCms(),
  }))
  await waitFor(() => expect(result.current.home.error).not.toBeNull())
  await waitFor(() => expect(result.current.page.loading).toBe(false))
  // Read only after both waits, so that the home and page results are settled.
  const { pdp, urls, page, home } = result.current
  expect(pdp).toMatchObject({ error: null, value: { promo: null, deliveryReturnsMessage: null } })
  expect(urls).toMatchObject({ error: null, value: {} })
  // The page is null and not an error because foundLandingPage looks for the record before
  // landingPage can throw.
  expect(page).toMatchObject({ error: null, value: null })
  expect(home.value).toBeUndefined()
  // Two prefixes: the inner one from the normalizer that threw, the outer one from the hook that
  // passed the error on.
  expect(home.error?.message).toBe('[useHomeScreenCms]: [homeScreen normalizer]: Home screen record missing')

  // Once the record is back, a refetch by hand must clear the error as well as bring the value.
  await sandbox.data({ cms: [{ id: 'homeScreen', announcementBar: [{ title: 'We are back' }] }] })
  await act(async () => {
    await home.refetch()
  })
  await waitFor(() => expect(result.current.home.value?.announcementBar.title).toBe('We are back'))
  expect(result.current.home.error).toBeNull()
})

test('storefronts and sellers are asked for only by an id', async () => {
  const { result, rerender } = await use(
    ({ category, seller }: { category?: string; seller?: string }) => ({
      storefront: useStorefrontCms(category),
      vendor: useVendorCms(seller),
    }),
    {},
  )
  // The category lacks the storefront prefix and the seller is empty, so both queries stay
  // switched off. The storefront hook then gives undefined, while the vendor hook gives a result
  // that isn't loading.
  await rerender({ category: 'women-dresses', seller: '' })
  expect(result.current).toMatchObject({ storefront: undefined, vendor: { loading: false } })
  expect(await sandbox.requests('cms')).toEqual([])

  await rerender({ category: 'store-acme', seller: 'Acme' })
  await waitFor(() => expect(result.current.storefront?.value?.brandId).toBe('Acme'))
  await waitFor(() => expect(result.current.vendor.value?.pickupInStore).toBe(true))
  // A new id must not show the previous storefront while its own answer is on the way. Ids that
  // the CMS doesn't know end as null.
  await rerender({ category: 'store-nobody', seller: 'Nobody' })
  expect(result.current.storefront).toMatchObject({ loading: true, value: undefined })
  await waitFor(() => expect(result.current.storefront?.value).toBeNull())
  await waitFor(() => expect(result.current.vendor.value).toBeNull())
})

test('the same answer gives the same value on every drawing', async () => {
  const { result, rerender } = await use(useColorSwatchCms, undefined)
  await waitFor(() => expect(result.current.value?.red?.hexCode).toBe('#ad2531'))
  const { value } = result.current
  await rerender(undefined)
  // toBe compares identity: a value rebuilt on every drawing would make components that depend on
  // it work again for nothing.
  expect(result.current.value).toBe(value)
  expect(Object.keys(value ?? {})).toHaveLength(14)
})
