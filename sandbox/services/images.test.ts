/*
 * Fetches pictures from a running sandbox and checks their measures, format, addresses and
 * content. One server is started for all tests, and its origin is read from the running sandbox
 * because port 0 names no fixed one. Later tests decode the pictures to raw pixels or compare them
 * with the products, so they check what is drawn and not just the headers.
 */
import sharp from 'sharp'
import { drawnPicture, productPictures, sizedPicture, variantPictures } from '../images/addresses'
import { compareWith } from '../images/compare'
import { startSandbox } from '../server'

let running: Awaited<ReturnType<typeof startSandbox>>
beforeAll(async () => {
  running = await startSandbox({ port: 0 })
})
afterAll(() => running.close())

async function load(address: string) {
  const response = await fetch(address)
  return { response, picture: Buffer.from(await response.arrayBuffer()) }
}

// The product's full picture is 800 by 1000. A width of 335 gives 418.75, rounded to 419; in a box
// of 335 by 200 the height decides, so the width is 160; 2000 is cut back to 800. For `w=100.5`
// and `ar=7:10` the width is 201 and the height 201 / 0.7, rounded to 287.
test.each([
  ['products/101-red.jpg', 800, 1000],
  ['products/101-red_335x.jpg', 335, 419],
  ['products/101-red_x200.jpg', 160, 200],
  ['products/101-red_335x200.png', 160, 200],
  ['products/101-red-near_2000x.jpg', 800, 1000],
  // A unit of the layout has two pixels.
  ['drawn/promo-sun/dress-red.jpg?ar=7%3A10&auto=format&w=100.5', 201, 287],
  ['drawn/promo-sun/dress-red.jpg?auto=format&w=240', 480, 300],
  ['drawn/promo-sun/dress-red.jpg?ar=3.75%3A2&crop=right&fit=crop&h=200', 750, 400],
  ['kvoba/default-profile-picture.png?w=24', 48, 48],
])('%s is %i by %i', async (path, width, height) => {
  const { response, picture } = await load(`${running.sandbox.origin}/images/${path}`)
  expect(response.headers.get('access-control-allow-origin')).toBe('*')
  // Content type and sharp both say `jpeg` where the address says `jpg`.
  const format = path.includes('.png') ? 'png' : 'jpeg'
  expect(response.headers.get('content-type')).toBe(`image/${format}`)
  expect(await sharp(picture).metadata()).toMatchObject({ format, width, height })
})

test.each([
  'products/101-blue.jpg',
  'products/99.jpg',
  'products/101.jpg',
  'other.png',
  'products/101-red.gif',
])('%s is not found', async (path) => {
  expect((await load(`${running.sandbox.origin}/images/${path}`)).response.status).toBe(404)
})

test('every address that the data set gives out has a picture', async () => {
  const { origin, world } = running.sandbox
  const coat = world.products.get(102)!
  expect(variantPictures(origin, coat, coat.variants[1]!)).toEqual(productPictures(origin, coat).slice(2))
  const addresses = [
    ...[...world.products.values()].slice(0, 23).flatMap((product) => productPictures(origin, product)),
    ...['brand-acme', 'cloth-navy', 'collection-rose heels-red', 'square-sky', 'Summer in the city'].map(
      (text) => drawnPicture(origin, text),
    ),
  ]
  const answers = await Promise.all(addresses.map((address) => load(sizedPicture(address, '_60x'))))
  expect(answers.map(({ response }) => response.status)).toEqual(addresses.map(() => 200))
})

test.each(['coat', 'cape', 'heels', 'sandals', 'tote-basket'])(
  'on a square backdrop %s lies whole inside the circle that the app cuts out',
  async (good) => {
    // A width of 50 units yields 100 pixels, which is why the index is split by 100 below.
    const backdrop = `${running.sandbox.origin}/images/drawn/square-linen`
    const [withGood, empty] = await Promise.all(
      [`${backdrop}/${good}-black.png?w=50`, `${backdrop}.png?w=50`].map(async (address) =>
        sharp((await load(address)).picture)
          .removeAlpha()
          .greyscale()
          .raw()
          .toBuffer(),
      ),
    )
    // Grey pixels that differ by more than 40 from the empty backdrop belong to the good. Each
    // gives the distance of its middle from the centre at 50, 50.
    const radii = [...withGood!].flatMap((value, index) =>
      Math.abs(value - empty![index]!) > 40
        ? [Math.hypot((index % 100) + 0.5 - 50, Math.floor(index / 100) + 0.5 - 50)]
        : [],
    )
    // Guards the next line: with no differing pixels `Math.max` would be `-Infinity` and pass.
    expect(radii.length).toBeGreaterThan(500)
    expect(Math.max(...radii)).toBeLessThan(50)
  },
)

test.each([101, 103, 108, 119])('a photo of product %i is most like it', async (id) => {
  const { origin, world } = running.sandbox
  const { picture } = await load(productPictures(origin, world.products.get(id)!)[0]!)
  const compare = await compareWith(picture)
  const all = [...world.products.values()].map((product) => ({
    id: product.id,
    value: compare(product).unlikeness,
  }))
  // The strict comparison keeps the earlier product on a tie.
  const nearest = all.reduce((best, next) => (next.value < best.value ? next : best))
  expect(nearest.id).toBe(id)
})
