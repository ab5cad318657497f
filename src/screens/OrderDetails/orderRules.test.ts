import { getStatusText, isCancelWindowOpen } from './orderRules'

test.each([
  { seconds: 30 * 60 + 55, canceledAt: undefined, isOpen: true },
  { seconds: 31 * 60, canceledAt: undefined, isOpen: false },
  { seconds: -3600, canceledAt: undefined, isOpen: true },
  { seconds: 300, canceledAt: new Date(), isOpen: false },
])(
  '$seconds s after placing, canceled at $canceledAt: can cancel $isOpen',
  ({ seconds, canceledAt, isOpen }) => {
    expect(isCancelWindowOpen({ creationDate: new Date(Date.now() - seconds * 1000), canceledAt })).toBe(
      isOpen,
    )
  },
)

test.each([
  ['https://parcel.test', '1', new Date(), 'Cancelled'],
  ['https://parcel.test', '', undefined, 'Shipped'],
  ['', '1', undefined, 'Processing'],
  [undefined, '', undefined, 'Details unavailable'],
])('a line tracked at %p, of product %p, canceled at %p is %p', (url, productId, canceledAt, status) => {
  expect(getStatusText(url, productId, canceledAt)).toBe(status)
})
