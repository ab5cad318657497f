import { AppFrame } from '@test/render'
import { act, renderHook } from '@testing-library/react-native'
import { cartActions } from '@/store/cart/cartSlice'
import { setupStore } from '@/store/store'
import type { CartItemRecord, ProductPreselection, ProductRecord, VariantRecord } from '@/types'
import { getCurrencyValue } from '@/utils/money'
import { useProductOptions } from '.'

const values = (...names: string[]) => names.map((name) => ({ name, value: name, available: true }))

const variant = (id: string, color: string, size: string, more?: Partial<VariantRecord>): VariantRecord => ({
  id,
  title: `${color} / ${size}`,
  available: true,
  optionValues: [
    { name: 'Color', value: color },
    { name: 'Size', value: size },
  ],
  ...more,
})

const product: ProductRecord = {
  id: 'gid://shopify/Product/1',
  title: 'Dress',
  images: [],
  price: getCurrencyValue(50),
  available: true,
  options: [
    { id: 'Color', name: 'Color', values: values('Red', 'Blue') },
    { id: 'Size', name: 'Size', values: values('S', 'M') },
  ],
  variants: [
    variant('red-s', 'Red', 'S', { available: false }),
    variant('red-m', 'Red', 'M', { price: getCurrencyValue(60) }),
    variant('blue-s', 'Blue', 'S', { price: getCurrencyValue(40) }),
  ],
}

type Settings = { product?: ProductRecord; preselection?: ProductPreselection; qty?: number; itemId?: string }
type Line = { itemId: string; productId: string; quantity: number; variant: { id: string } }

async function draw(
  { product: shown = product, preselection, qty, itemId }: Settings = {},
  lines: Line[] = [],
) {
  const store = setupStore()
  const itemCount = lines.reduce((sum, { quantity }) => sum + quantity, 0)
  store.dispatch({ type: cartActions.get.done, value: { items: lines as CartItemRecord[], itemCount } })
  return renderHook(() => useProductOptions(true, shown, undefined, preselection, qty, itemId), {
    wrapper: ({ children }) => <AppFrame store={store}>{children}</AppFrame>,
  })
}

test.each([
  { what: 'nothing', preselection: undefined, id: 'red-m' },
  { what: 'a variant', preselection: 'blue-s', id: 'blue-s' },
  { what: 'an unknown variant', preselection: 'green-s', id: 'red-m' },
  { what: 'options that are sold out', preselection: product.variants?.[0]?.optionValues, id: 'red-s' },
  {
    what: 'a color of which one size exists',
    preselection: [{ name: 'Color', value: 'Blue' }],
    id: 'blue-s',
  },
])('a view that is opened for $what starts with $id', async ({ preselection, id }) => {
  const { result } = await draw({ preselection })
  expect(result.current.selectedVariant?.id).toBe(id)
  expect(result.current.isSelectedVariantSoldOut).toBe(id === 'red-s')
})

test('a choice that no single variant has shows the lowest price and cannot be bought', async () => {
  const { result } = await draw({ preselection: [{ name: 'Size', value: 'S' }] })
  expect(result.current.selectedVariant).not.toHaveProperty('id')
  expect(result.current.selectedVariant?.baseVariantId).toBe('blue-s')
  expect(result.current.selectedVariant?.price?.value.toNumber()).toBe(40)
  // The color is never asked for.
  expect(result.current.checkForMissingOption()).toBe(false)
})

test('a value is available when it leaves something to buy', async () => {
  const { result } = await draw({ preselection: 'red-m' })
  const isAvailable = (option: string, value: string) =>
    result.current.getOptionAvailability(option, { name: value, value, available: true })
  expect([isAvailable('Size', 'S'), isAvailable('Size', 'M'), isAvailable('Color', 'Blue')]).toEqual([
    false, // sold out
    true,
    false, // does not exist
  ])
  await act(() => result.current.setOption({ name: 'Color', value: 'Blue' }))
  expect(result.current.isSelectedVariantSoldOut).toBe(true)
})

test('a product that is sold out starts with its color, and asks for the size', async () => {
  const variants = product.variants?.map((one) => ({ ...one, available: false }))
  const { result } = await draw({ product: { ...product, variants } })
  expect(Object.keys(result.current.selectedOptions)).toEqual(['Color'])
  expect(result.current.isSelectedVariantSoldOut).toBe(false)
  await act(async () => expect(result.current.checkForMissingOption()).toBe(true))
  expect(result.current.openSelector?.id).toBe('Size')
})

const stocked = (stock: number | undefined, productStock: number | undefined, limitPerOrder?: number) => ({
  ...product,
  limitPerOrder,
  inventory: { orderable: true, stock: productStock },
  variants: [variant('v', 'Red', 'M', { inventory: { orderable: true, stock } })],
})
const inCart = (quantity: number, productId = product.id): Line[] => [
  { itemId: 'line', productId, quantity, variant: { id: productId === product.id ? 'v' : 'other' } },
]

test.each([
  {
    what: 'nothing known of stock and limit',
    goods: stocked(undefined, undefined),
    qty: 9,
    limit: 2 ** 53 - 1,
    may: true,
  },
  {
    what: '29 pieces in the cart',
    goods: stocked(50, 50),
    lines: inCart(29, 'x'),
    qty: 1,
    limit: 50,
    may: true,
  },
  {
    what: '29 pieces in the cart',
    goods: stocked(50, 50),
    lines: inCart(29, 'x'),
    qty: 2,
    limit: 50,
    may: false,
  },
  {
    what: 'one left of a limit of 2',
    goods: stocked(9, 9, 2),
    lines: inCart(1),
    qty: 1,
    limit: 1,
    may: true,
  },
  {
    what: 'more in the cart than allowed',
    goods: stocked(9, 9, 2),
    lines: inCart(3),
    qty: 1,
    limit: -1,
    may: false,
  },
  {
    what: 'most of the stock in the cart',
    goods: stocked(3, 10, 10),
    lines: inCart(2),
    qty: 2,
    limit: 3,
    may: false,
  },
  { what: 'another variant oversold', goods: stocked(5, 0), qty: 5, limit: 5, may: true },
  {
    what: 'the edited line itself',
    goods: stocked(2, 2, 2),
    lines: inCart(2),
    itemId: 'line',
    qty: 2,
    limit: 2,
    may: true,
  },
])('with $what, $qty more: $may', async ({ goods, lines, itemId, qty, limit, may }) => {
  const { result } = await draw({ product: goods, qty, itemId }, lines)
  const { quantityLimit, quantitySelected, canAddToCart } = result.current
  expect({ quantityLimit, quantitySelected, canAddToCart }).toEqual({
    quantityLimit: limit,
    quantitySelected: qty,
    canAddToCart: may,
  })
})

test('the quantity follows a limit that shrinks, down to one piece', async () => {
  const { result } = await draw({ product: stocked(3, 3), qty: 5 })
  expect(result.current.quantitySelected).toBe(3)
  await act(() => result.current.setQuantitySelected(0))
  expect(result.current.quantitySelected).toBe(1)
})
