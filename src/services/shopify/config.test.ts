/*
 * Checks how the service starts and what its failures tell. The first tests pass settings to
 * `getShopifyConfig` and to the data source's option parser. The later ones build errors around
 * awkward data and compare what a report would carry with what the error itself keeps, so that
 * customer texts, passwords and tokens stay out of reports.
 */
import { KvoError } from '@/types'
import { GraphQLRequestError } from '../graphql'
import { getShopifyConfig } from './config'
import { ShopifyAPIError } from './ShopifyAPIError'
import { shopifyDataSource } from './shopifyDataSource'

const resource = {
  apiVersion: '2022-10',
  baseURL: 'https://shop.test',
  storefrontAccessToken: 'a',
  storeCurrencyCode: 'USD',
}

// A text of blanks counts as missing, and a missing currency stops the start just as a missing
// resource does, though with another message.
test.each([
  { value: undefined, message: 'does not define required Shopify API config.' },
  { value: { ...resource, apiVersion: '  ' }, message: 'is incorrectly configured' },
  { value: { ...resource, storeCurrencyCode: undefined }, message: 'is incorrectly configured' },
])('the start stops with a configuration of $value', ({ value, message }) => {
  expect(() => getShopifyConfig(value)).toThrow(message)
})

test('a configuration keeps what it names and gets the rest', () => {
  expect(getShopifyConfig({ ...resource, extraAccessScopes: 'one, two' })).toMatchObject({
    ...resource,
    extraAccessScopes: 'one, two',
    orderListExpansion: ['ProductTags', 'ProductInventory'],
  })
  // A text with commas is split and narrowed to the names in the first argument, so 'two' drops
  // out here. A list, as on the next line, is taken as it stands, even with a name that the first
  // argument lacks.
  expect(shopifyDataSource.parseConfigOption(['one'], 'one, two')).toEqual(new Set(['one']))
  expect(shopifyDataSource.parseConfigOption(['one'], ['two'])).toEqual(new Set(['two']))
})

/**
 * An object that holds itself makes a plain `JSON.stringify` throw, so the report has to cut the
 * loop.
 */
const circle: Record<string, unknown> = {}
circle.self = circle

test.each([
  { name: 'a text', data: 'sold out', reported: 'sold out' },
  {
    name: 'user errors',
    data: [{ code: 'TAKEN', message: 'ana@shop.test is taken', field: ['email'] }],
    reported: '[{"code":"TAKEN","field":["email"]}]',
  },
  {
    name: 'a failed request',
    data: Object.assign(new Error('No'), {
      request: { variables: { password: 'secret' } },
      response: { status: 500, config: { headers: { token: 'secret' } } },
    }),
    reported: '{"response":{"status":500}}',
  },
  {
    name: 'a failure of its own kind',
    data: new ShopifyAPIError('addToNewCart', 'Unable to add to cart', [
      { code: 'INVALID', message: 'Gone' },
    ]),
    reported: '{"data":[{"code":"INVALID"}]}',
  },
  { name: 'data in a circle', data: { errors: circle, ...circle }, reported: '{"errors":{}}' },
  { name: 'nothing', data: undefined, reported: undefined },
])('of $name a report tells only codes and fields', ({ data, reported }) => {
  // Without a message of its own the error shows just the method's name in brackets. `data` stays
  // the very same object for callers, while `extras.shopify` holds the reduced text.
  const error = new ShopifyAPIError('addToCart', undefined, data)
  expect(error.message).toBe('[addToCart]')
  expect(error.data).toBe(data)
  expect(error.extras.shopify).toBe(reported)
})

test('an e-mail address that the service quotes is not reported', () => {
  const errors = [{ message: 'Account zoe.b+shop@mail.test, cannot be made' }]
  const refusal = new GraphQLRequestError({
    response: { status: 200, errors },
    request: { query: '', variables: {} },
  })
  // The address gives way to "…", but the comma right after it stays, as it is not part of the
  // address.
  expect(KvoError.ensureKvoError(refusal).message).toBe('[Unknown Error]: Account …, cannot be made')
})
