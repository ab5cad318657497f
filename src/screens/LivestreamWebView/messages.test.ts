import { parseMessage } from './messages'

const update = (payload: object) => JSON.stringify({ type: 'updateItemInCart', payload })

test.each(['Done.', '{"type":"applause"}'])('%s is no request', (text) => {
  expect(parseMessage(text)).toBeUndefined()
})

test.each([
  'not JSON',
  '{"type":"addToCart"}',
  '{"type":"addToCart","payload":{"id":[10401]}}',
  update({ quantity: 1 }),
  ...[undefined, null, -1, 1.5, '2'].map((quantity) => update({ itemId: 10401, quantity })),
])('%s is refused', (text) => {
  expect(() => parseMessage(text)).toThrow()
})
