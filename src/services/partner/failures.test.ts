/*
 * Pins down how failures reach the caller: what the response check refuses, and which name,
 * message, type and status code an error carries when an operation wraps, names, classifies,
 * reports or simply passes on what went wrong. The failures are staged with sandbox faults, which
 * are ended after each test so that none leaks into the next.
 */
import { sandbox } from '@test/sandbox'
import Big from 'big.js'
import { ErrorType, LoyaltyPreferencesSource } from '@/types'
import { HttpError } from '@/utils/http'
import { createGid } from '@/utils/ids'
import { assertSuccessfulPartnerResponse, PartnerAPIError, partnerDataSource } from './index'

const ana = createGid('Customer', 7002)
/**
 * Turns a rejection into a value that can be examined. Work that succeeds gives undefined, so a
 * failure that does not happen makes the expectations fail too.
 */
const failureOf = (work: Promise<unknown>) => work.then(() => undefined).catch((error) => error)

afterEach(() => sandbox.endFaults())

// The status is judged before the body: 302 without data counts as an error status, and so does 0
// even with data. The last column is status and text joined by a slash, which leaves `0/` when the
// text is empty.
test.each([
  [
    { status: 204, statusText: 'No Content', data: undefined },
    'Missing expected response body',
    '204/No Content',
  ],
  [{ status: 200, statusText: 'OK', data: false }, 'Missing expected response body', '200/OK'],
  [{ status: 0, statusText: '', data: { a: 1 } }, 'Response has error status', '0/'],
  [{ status: 302, statusText: 'Found', data: undefined }, 'Response has error status', '302/Found'],
])('refuses %j', (answer, message, statusCode) => {
  const config = { method: 'post', url: '/auth/tokens', params: { access_token: 'secret' } }
  const check = () => assertSuccessfulPartnerResponse({ ...answer, headers: new Headers(), config })
  // Given an error object, `toThrow` compares the message and not the extras, hence the second
  // call.
  expect(check).toThrow(new PartnerAPIError('POST  /AUTH/TOKENS', { message }))
  // What was sent may hold tokens and addresses, so it stays out of the reports.
  expect(() => check()).toThrow(expect.objectContaining({ extras: { statusCode } }))
})

test('an answer without a body is fine where none is needed', () => {
  const answer = { status: 204, statusText: 'No Content', data: undefined, headers: new Headers() }
  // There is no expectation because the test passes by not throwing.
  assertSuccessfulPartnerResponse({ ...answer, config: { method: 'GET', url: '/' } }, false)
})

describe('what becomes of a failure', () => {
  // These two fail in different places. The body `false` arrives with status 200 and is refused by
  // the response check, while status 500 already makes the client throw an `HttpError`.
  const empty = { service: 'partner', status: 200, body: false }
  const refused = { service: 'partner', status: 500, body: { message: 'Sorry' } }
  const kRefused = 'Request failed with status code 500'

  test('wrapped: it always gets the name of the operation', async () => {
    await sandbox.fault(empty)
    const search = await failureOf(partnerDataSource.fetchProductIndex({ keyword: 'coat' }))
    expect(search).toBeInstanceOf(PartnerAPIError)
    // Both names appear, the operation's first, because `wrapFailure` also wraps what the check
    // has thrown. It hands on no code, so the status code is undefined.
    expect(search.message).toBe('[/search]: [GET  /SEARCH]: Missing expected response body')
    expect(search.extras).toEqual({ statusCode: undefined })

    await sandbox.fault(refused)
    const boundary = await failureOf(partnerDataSource.fetchReturnBoundary('986'))
    expect(boundary.message).toBe(`[/returns/orders/:orderId/return-boundary]: ${kRefused}`)
  })

  test('passed through: the check has named it already', async () => {
    await sandbox.fault(empty)
    // The error of the check keeps the name built from the request, with the customer's number in
    // it. The client's error below gets the operation's name instead, with the placeholder
    // `:userId`.
    const unnamed = await failureOf(partnerDataSource.fetchCustomerLoyalty(ana))
    expect(unnamed.message).toBe('[GET  /PARTNER/USERS/7002/LOYALTY]: Missing expected response body')

    await sandbox.fault(refused)
    const named = await failureOf(partnerDataSource.fetchCustomerLoyalty(ana))
    expect(named.message).toBe(`[GET /partner/users/:userId/loyalty]: ${kRefused}`)
  })

  test('a request that the caller has given up is not reported', async () => {
    const price = { value: new Big(87.5), currencyCode: 'USD' }
    const dress = { variantId: createGid('ProductVariant', 10101), price, quantity: 1 }
    // At least one product is needed: an empty list returns before the request, and the aborted
    // signal would go unnoticed.
    const products = [{ ...dress, vendorId: 'Acme', brandName: 'Acme', primaryCategoryId: 'women/dresses' }]
    const error = await failureOf(partnerDataSource.fetchProductPotential({ products }, AbortSignal.abort()))
    expect(error).toMatchObject({ name: 'PartnerAPIError', type: ErrorType.IGNORED })
  })

  test('none: it arrives as it is', async () => {
    await sandbox.fault(refused)
    // `fetchBrands` has no wrapper, so the client's own error comes out.
    expect(await failureOf(partnerDataSource.fetchBrands())).toBeInstanceOf(HttpError)
    // An empty object has no `navMenu`, for which `fetchCategories` throws a plain `Error`.
    await sandbox.fault({ ...empty, body: {} })
    expect(await failureOf(partnerDataSource.fetchCategories())).toEqual(
      new Error('Unable to find navMenu property from which Categories is expected'),
    )
  })

  test('reported: the caller never hears of it', async () => {
    await sandbox.fault(refused)
    // The status 500 goes to `reportError`, and the promise still resolves.
    await expect(partnerDataSource.applyMobileLogin(ana, 'token')).resolves.toBeUndefined()
  })

  // This operation expects 404 and 451 as answers, so they are ignored; 500 is not among them. A
  // dropped connection has no response, and therefore no status code.
  test.each([
    { fault: { status: 404 }, type: ErrorType.IGNORED, statusCode: 404 },
    { fault: { status: 451 }, type: ErrorType.IGNORED, statusCode: 451 },
    { fault: { status: 500 }, type: ErrorType.HANDLED, statusCode: 500 },
    { fault: { drop: true }, type: ErrorType.HANDLED, statusCode: undefined },
  ])('classified: $fault is $type', async ({ fault, type, statusCode }) => {
    await sandbox.fault({ service: 'partner', ...fault })
    const error = await failureOf(partnerDataSource.fetchCommunicationPreferences('ana@shop.test'))
    expect(error).toMatchObject({ type, extras: { statusCode } })
  })
})

test('a guest’s address gets the deals', async () => {
  const email = 'guest@shop.test'
  // The address must be unknown at first, or the second reading would prove nothing about the
  // subscription. Subscribing with the source `DEALS` then turns on `campaigns` and leaves the
  // other three off.
  expect(await failureOf(partnerDataSource.fetchCommunicationPreferences(email))).toMatchObject({
    type: ErrorType.IGNORED,
  })
  await partnerDataSource.createGuestEmailSubscription(email, LoyaltyPreferencesSource.DEALS)
  expect(await partnerDataSource.fetchCommunicationPreferences(email)).toEqual({
    profile: { email },
    campaigns: true,
    dailyFinds: false,
    surveys: false,
    liveStreams: false,
  })
})
