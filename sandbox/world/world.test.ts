import type { Product, World } from '../types'
import {
  allTags,
  categories,
  createWorld,
  departments,
  findByHandle,
  findVariant,
  fullTitle,
  isIn,
  mergeData,
  productHandle,
  traits,
} from './index'

const site = (name: string) => `http://${name}.localhost:8080`
const make = (now = new Date()) => createWorld({ origin: 'http://localhost:8080', site }, now)

let world: World
let products: Product[]
beforeEach(() => {
  world = make()
  products = [...world.products.values()]
})

const count = (test: (product: Product) => boolean) => products.filter(test).length
const brands = () => [...new Set(products.map((product) => product.brand))]

describe('the catalog', () => {
  test('has the sizes that demonstrations count on', () => {
    expect(products).toHaveLength(2423)
    expect(world.products.has(1001) && world.products.has(3400)).toBe(true)
    expect(brands().length).toBeGreaterThan(100)
    expect(count((product) => isIn(product, 'women-coats') && !traits(product).membersOnly)).toBe(120)
    expect(count((product) => /\blinen\b/i.test(fullTitle(product)))).toBe(60)
    expect(count((product) => isIn(product, 'women-dresses') && product.brand === "Levi's")).toBe(60)
    expect(count((product) => isIn(product, 'private-curated-sale'))).toBe(12)
    expect(count((product) => traits(product).membersOnly)).toBe(12)
    const recent = Date.now() - 6 * 86_400_000
    expect(count((product) => Date.parse(product.createdAt) > recent)).toBe(10)
  })

  test('has the brands that a search for their beginnings finds', () => {
    const beginning = (text: string) =>
      brands()
        .filter((brand) => brand.toLowerCase().startsWith(text))
        .sort()
    expect(beginning('acme')).toEqual([
      'Acme',
      'Acme Blue',
      'Acme Home',
      'Acme Kids',
      'Acme Sport',
      'Acme Studio',
    ])
    expect(beginning('dre')).toEqual(['Dreamery', 'Dresden Mill', 'Drew Lane'])
  })

  test.each([...categories.keys()])('%s has general brands and a whole scale of prices', (category) => {
    const members = products.filter((product) => isIn(product, category) && !traits(product).membersOnly)
    const prices = members.flatMap((product) => product.variants.map((variant) => variant.price))
    expect(members.map((product) => product.brand)).toEqual(expect.arrayContaining(['Acme', 'Bolt', 'Corda']))
    expect(Math.min(...prices)).toBeLessThan(25)
    expect(Math.max(...prices)).toBeGreaterThan(500)
    expect(prices.filter((price) => price >= 430 && price <= 499)).toEqual([])
  })

  test.each(departments.map((department) => department.handle))(
    '%s has promotions and trends',
    (department) => {
      const members = products.filter((product) => isIn(product, department)).map(traits)
      expect(members.filter((member) => member.promotions.length > 0).length).toBeGreaterThanOrEqual(20)
      expect(members.filter((member) => member.trending).length).toBeGreaterThanOrEqual(20)
    },
  )

  test('has enough black boots', () => {
    expect(
      count((product) => /boots/i.test(product.title) && Boolean(product.options.Color?.includes('Black'))),
    ).toBeGreaterThanOrEqual(10)
  })

  test('is the same at every start, with dates that move along', () => {
    const later = make(new Date(Date.now() + 86_400_000))
    const plain = (from: World) => [...from.products.values()].map(({ createdAt, ...product }) => product)
    expect(plain(later)).toEqual(plain(world))
    const moved = (id: number) =>
      Date.parse(later.products.get(id)!.createdAt) - Date.parse(world.products.get(id)!.createdAt)
    expect(moved(2000) / 86_400_000).toBeCloseTo(1, 2)
  })
})

test('products are found by variant and by handle', () => {
  const boots = world.products.get(108)!
  expect(findVariant(world, 10801)).toEqual({ product: boots, variant: boots.variants[0] })
  expect(findVariant(world, 10899)).toBeUndefined()
  expect(findByHandle(world, productHandle(boots))).toBe(boots)
  expect(allTags(boots)).toEqual(expect.arrayContaining(['brand:Acme', 'brandCategory:Shoes', 'returnable']))
})

test('the named orders cost what they should', () => {
  const priceOf = (id: number) => world.orders.get(id)?.lines.map((line) => line.price)
  expect(priceOf(987)).toEqual([15, 14.99, 50, 2])
  expect(priceOf(985)).toEqual([100])
  expect(world.orders.get(986)?.lines.map((line) => [line.finalSale, line.tracking])).toEqual([
    [false, expect.stringMatching(/./)],
    [false, ''],
    [true, undefined],
  ])
  expect([...world.orders.values()].filter((order) => order.customer === 7005)).toHaveLength(23)
  const points = (id: number) =>
    world.customers.get(id)!.events.reduce((sum, event) => sum + (event.approvedTime ? event.points : 0), 0)
  expect([points(7003), points(7005)]).toEqual([1250, 0])
  expect([7003, 7005].map((id) => world.customers.get(id)!.events.length)).toEqual([21, 45])
})

describe('merged entries', () => {
  test('change what they name and leave the rest', () => {
    mergeData(world, {
      products: [
        { id: 101, stock: 0 },
        { id: 110, was: null, price: 20 },
        { id: 107, variants: [{ id: 10701, stock: 1 }] },
        { id: 104, tags: ['luxe'] },
        { id: 116, removed: true },
      ],
      customers: [{ id: 7004, favorites: { saved: [10101] } }],
    })
    expect(world.products.get(101)!.variants.map((variant) => [variant.price, variant.stock])).toEqual([
      [87.5, 0],
      [87.5, 0],
      [87.5, 0],
    ])
    expect(world.products.get(110)).toMatchObject({ title: 'Day Bag', price: 20, variants: [{ price: 20 }] })
    expect(world.products.get(110)).not.toHaveProperty('was')
    expect(world.products.get(107)!.variants.map((variant) => variant.stock)).toEqual([1, 10, 0])
    expect(isIn(world.products.get(104)!, 'luxe-store-bolt')).toBe(true)
    expect(isIn(world.products.get(104)!, 'store-bolt')).toBe(false)
    expect(world.products.has(116)).toBe(false)
    expect(world.formerProducts.get(116)?.title).toBe('Photo Frame')
    const { favorites } = world.customers.get(7004)!
    expect(favorites.products.map((item) => item.id)).toEqual([108, 190, 101, 110])
    expect(favorites.saved.map((item) => item.id)).toEqual([10101])
  })

  test('are made with defaults when they are new', () => {
    const { products: made, orders } = mergeData(world, {
      products: [
        { id: 500, categories: ['men-shoes'], options: { Color: ['Red', 'Blue'], 'Shoe Size': ['8', '9'] } },
        {},
      ],
      orders: [{ customer: 7002 }],
      stores: [{ name: 'Acme Kiosk' }],
      pushes: [{ deepLink: 'corvane://cart' }],
    })
    expect(made![0]).toMatchObject({ title: 'Product 500', brand: 'Acme', price: 50, tags: ['returnable'] })
    expect(made![0].categories).toEqual(['men-shoes', 'men', 'shoes', 'store-acme', 'acme'])
    expect(made![0].variants.map((variant: { id: number }) => variant.id)).toEqual([
      50001, 50002, 50003, 50004,
    ])
    expect(made![0].variants[2].options).toEqual({ Color: 'Blue', 'Shoe Size': '8' })
    expect(world.products.get(made![1].id)).toBeDefined()
    expect(orders![0]).toMatchObject({ id: 10001, lines: [{ variant: 10401, quantity: 1, price: 14.99 }] })
    expect(world.stores.get(3)).toMatchObject({ name: 'Acme Kiosk', city: 'Dallas' })
  })

  test('merge records and replace lists', () => {
    mergeData(world, { cms: [{ id: 'appConfig', minSupportedVersion: '99.0.0' }] })
    const [record] = mergeData(world, { cms: [{ id: 'appConfig', more: { a: 1 } }] }).cms!
    expect(record).toMatchObject({ minSupportedVersion: '99.0.0', more: { a: 1 } })
  })

  test.each([
    [{ shops: [] }, 'Unknown list shops'],
    [{ products: [{ id: 101, colour: 'red' }] }, 'Unknown field colour in products'],
    [{ flags: [{ value: true }] }, 'An entry of flags needs an id'],
    [{ products: [{ id: '101' }] }, 'An entry of products needs an id that is a number'],
  ])('%j is refused', (data, message) => {
    expect(() => mergeData(world, data as Record<string, object[]>)).toThrow(message)
  })
})
