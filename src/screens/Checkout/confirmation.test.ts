import { orderedItems, readConfirmation } from './confirmation'

const read = (message: unknown) => readConfirmation(JSON.stringify(message))

test.each([
  ['59.90', 59.9],
  [59.9, 59.9],
  [0, 0],
])('the subtotal %j is the amount %d', (subtotal, amount) => {
  const { value, currencyCode } = read({ orderNumber: 7, subtotal, presentmentCurrency: 'CAD' }).amount
  expect([value.toNumber(), currencyCode]).toEqual([amount, 'CAD'])
})

test.each([
  [{ subtotal: 1 }, 'Missing "orderNumber" from order confirmation page'],
  [{ orderNumber: 7 }, 'Missing "subtotal" from order confirmation page'],
  [{ orderNumber: 7, subtotal: 'free' }, 'Missing "subtotal" from order confirmation page'],
  [null, 'Missing "orderNumber" from order confirmation page'],
])('%j is no order', (message, reason) => {
  expect(() => read(message)).toThrow(`[trackOrder]: ${reason}`)
})

test('a failure tells of the order, not of its buyer', () => {
  const failureOf = (text: string) => {
    try {
      return readConfirmation(text)
    } catch (error) {
      return error
    }
  }
  expect(failureOf('{"orderNumber": 7, "email": "ana@shop.test"}')).toMatchObject({
    extras: { orderData: { orderNumber: 7 } },
  })
  for (const text of ['{"orderNumber": 7, "email": "ana@shop.test"}', 'ana@shop.test']) {
    const error = failureOf(text) as Error & { extras?: object }
    expect(`${error.message}${JSON.stringify(error.extras)}`).not.toContain('ana@')
  }
})

test('goods bought without the cart are known by their numbers', () => {
  const { order } = read({
    orderNumber: 7,
    subtotal: 30,
    lineItems: [{ productId: 103, quantity: 2, price: '15.00' }],
  })
  const [item, ...others] = orderedItems(order)
  expect(item).toMatchObject({ productId: 'gid://shopify/Product/103', quantity: 2 })
  expect(item?.price?.value.toNumber()).toBe(15)
  expect(others).toEqual([])
})
