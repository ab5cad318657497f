/*
 * Checks searching in a browser: by typed text, by suggestion, by photo, by color and by
 * similarity to a product. Tests drive the page and compare what it shows with the requests and
 * calls the sandbox recorded. Faults in the sandbox hold or fail answers, which makes late and
 * broken replies repeatable. The browser of each worker is started with a film of a red dress as
 * its camera, so that taking a photo needs no device.
 */
import { mkdirSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Page } from '@playwright/test'
import sharp from 'sharp'
import { browserPath } from './browser.ts'
import { button, kFailure, press, searchBar, text, tiles } from './find.ts'
import { expect, kTestBrowserArgs, test } from './fixtures.ts'
import { comeBack, stopClock } from './shopper.ts'

const suggest = 'GET /suggest'
const kRedDress = '/images/products/101-red.jpg'

/** The browser's camera sees a red dress. */
test.use({
  launchOptions: [
    async ({ server }, provide, { workerIndex }) => {
      // Options of the browser are settled once per worker, before it starts, so the picture must
      // be fetched and written before provide is called.
      const dress = await fetch(`${server.sandbox.origin}${kRedDress}`)
      const folder = join(process.cwd(), '.cache/e2e')
      // Workers run side by side, and the index in the name keeps them from writing to the same
      // film.
      const film = join(folder, `camera-${workerIndex}.mjpeg`)
      mkdirSync(folder, { recursive: true })
      // Motion JPEG is a row of JPEG pictures, so a single one already makes a film of one frame.
      writeFileSync(film, Buffer.from(await dress.arrayBuffer()))
      // These options replace the usual ones as a whole, so the common arguments must be repeated
      // here.
      const args = [...kTestBrowserArgs, `--use-file-for-fake-video-capture=${film}`]
      await provide({ executablePath: await browserPath(), args })
    },
    { scope: 'worker' },
  ],
})

test('from three letters to the products, and back to what was searched', async ({ page, sandbox }) => {
  await page.clock.install()
  await page.goto('/shop')
  await searchBar(page).click()
  // From here on time moves only by runFor, so the pauses between letters do not depend on the
  // speed of the machine.
  await stopClock(page)
  for (const letter of 'dre') {
    await page.keyboard.press(letter)
    // Letters 60 ms apart must count as one stretch of typing: a single request for 'dre' is
    // expected below, none for 'd' or 'dr'.
    await page.clock.runFor(60)
  }
  await page.clock.resume()
  const dresses = button(page, 'Search Dresses')
  // The exact match finds an element holding just the typed letters, so the name must be split
  // into 'Dre' and the rest.
  const bold = dresses.getByText('Dre', { exact: true })
  await expect(bold).toHaveCSS('font-family', /Lexend-SemiBold/)
  expect((await sandbox.requests('partner', suggest)).map(({ query }) => query)).toEqual([
    { term: 'dre', count: '25' },
  ])
  await expect(text(page, 'Categories')).toBeVisible()
  await expect(text(page, 'Brands')).toBeVisible()
  await expect(page.getByRole('button', { name: /^Search / })).toHaveCount(11)

  await dresses.click()
  await expect(tiles(page).first()).toBeVisible()
  await expect(text(page, 'Dresses')).toBeVisible()
  // What is searched for is the chosen suggestion, not the three letters typed.
  expect((await sandbox.lastRequest('partner', 'GET /search'))?.query.term).toBe('Dresses')

  await page.goBack()
  await searchBar(page).fill('')
  await expect(text(page, 'Recent Searches:')).toBeVisible()
  // This was the only entry in the history, so the heading has to go with it.
  await button(page, 'Clear Search Item - Dresses').click()
  await expect(text(page, 'Recent Searches:')).toBeHidden()
})

test('suggestions are those for the text as it stands', async ({ page, sandbox }) => {
  // The query narrows the fault to this one term; the answer for 'dre' comes at once.
  await sandbox.fault({ service: 'partner', operation: `${suggest}?term=coa`, hold: true })
  await page.goto('/shop')
  await searchBar(page).fill('coa')
  // The first request must be on its way before the text changes, or there would be no late answer
  // to test.
  await expect.poll(() => sandbox.requests('partner', suggest)).toHaveLength(1)
  const lateAnswer = page.waitForResponse(/term=coa/)
  await searchBar(page).fill('dre')
  await expect(button(page, 'Search Dresses')).toBeVisible()
  await sandbox.endFaults()
  // Only after the old answer has arrived does the absence of coats prove that it was ignored.
  await lateAnswer
  await expect(button(page, 'Search Coats')).toHaveCount(0)
  await expect(button(page, 'Search Dresses')).toBeVisible()

  // Without a query the fault covers suggestions for any text.
  await sandbox.fault({ service: 'partner', operation: suggest, status: 500 })
  await searchBar(page).fill('coat')
  await expect(text(page, kFailure)).toBeAttached()
  await sandbox.endFaults()
  await comeBack(page)
  await expect(button(page, 'Search Coats')).toBeVisible()
  await expect(text(page, kFailure)).toHaveCount(0)
  // One request failed and one was made on coming back, without any typing in between.
  expect(await sandbox.requests('partner', `${suggest}?term=coat`)).toHaveLength(2)
})

test('a search without results offers others; one that failed does not claim to have none', async ({
  page,
  sandbox,
}) => {
  await page.goto('/shop')
  await sandbox.fault({ service: 'partner', operation: suggest, status: 500 })
  await searchBar(page).fill('xqzzy dress')
  await expect(text(page, kFailure)).toBeVisible()
  // A failed search knows nothing about matches, so it must not say that there were none.
  await expect(page.getByText('did not match any results.')).toHaveCount(0)

  await sandbox.endFaults()
  await button(page, 'Try Again').click()
  await expect(page.getByText('Your search for "xqzzy dress" did not match any results.')).toBeVisible()
  // It begins no suggestion, yet it leads to dresses.
  await searchBar(page).fill('gowns')
  await expect(button(page, 'Search View All Results')).toBeVisible()
  await expect(page.getByText('did not match any results.')).toHaveCount(0)
  await searchBar(page).fill('xqzzy dress')
  await button(page, 'Silk Dress').click()
  await expect(tiles(page).first()).toBeVisible()
})

// The color may come from the words or from a filter, and both must lead to the same picture.
for (const search of ['term=black zebra', 'term=zebra&filters=color|black']) {
  test(`${search} shows black zebras, also on their page`, async ({ page, sandbox }) => {
    // Gray comes first, so a product shown in its first color would fail the test.
    await sandbox.data({ products: [{ id: 5101, title: 'Zebra', options: { Color: ['Gray', 'Black'] } }] })
    await page.goto(`/shop/pindex?${search}`)
    await expect(tiles(page).locator('img').first()).toHaveAttribute('src', /5101-black_/)
    await tiles(page).first().click()
    await expect(text(page, 'Color: Black')).toBeAttached()
  })
}

test('a history that cannot be read keeps nobody from searching', async ({ page }) => {
  // The script runs before those of the page, so even the app's first read of the history meets
  // the error.
  await page.addInitScript(() => {
    // The original is kept because the replacement still needs it for other keys; calling getItem
    // there would call itself without end.
    const read = Storage.prototype.getItem
    Storage.prototype.getItem = function (key) {
      if (key.includes('searchHistory')) throw new Error('The store is damaged')
      return read.call(this, key)
    }
  })
  await page.goto('/shop')
  await searchBar(page).fill('dre')
  await button(page, 'Search Dresses').click()
  await expect(tiles(page).first()).toBeVisible()
})

/**
 * Pairs a word for the test's title with the way to hand over the photo. The first way ignores its
 * photo argument, as the camera film already shows the same dress.
 */
const kPhotoRoads: [string, (page: Page, photo: Buffer) => Promise<void>][] = [
  [
    'taken',
    async (page) => {
      await button(page, 'Take Photo').click()
      // Both buttons are called 'Take Photo'. Without this wait the second click could hit the one
      // that opens the camera again.
      await page.getByText('Take a photo to search products').waitFor()
      await button(page, 'Take Photo').click()
    },
  ],
  [
    'chosen',
    async (page, photo) => {
      const chooser = page.waitForEvent('filechooser')
      await button(page, 'Select Photo').click()
      // Enlarged to a width of 2000, the photo can match the 500 expected below only if the app
      // shrinks it.
      const buffer = await sharp(photo).resize(2000).jpeg().toBuffer()
      await (await chooser).setFiles({ name: 'dress.jpg', mimeType: 'image/jpeg', buffer })
    },
  ],
]
for (const [how, getPhoto] of kPhotoRoads) {
  test(`a photo of a red dress, ${how} here, brings red dresses first`, async ({
    page,
    sandbox,
    request,
  }) => {
    await page.goto('/shop')
    await button(page, 'Photo Search').click()
    await getPhoto(page, await (await request.get(kRedDress)).body())
    await expect(button(page, 'Open Product - Silk Dress').first()).toBeVisible()

    const { body } = (await sandbox.lastRequest('partner', 'POST /search'))!
    const { format, width } = await sharp(Buffer.from(body.base64Image, 'base64')).metadata()
    expect([format, width]).toEqual(['jpeg', 500])
    expect(await tiles(page).first().getAttribute('aria-label')).toMatch(/Dress$/)
    // Analytics must count one upload per photo, whichever way it came.
    const uploads = (await sandbox.records('analytics')).filter(({ args }) => args[0] === 'ImageSearchUpload')
    expect(uploads).toHaveLength(1)
  })
}

test('a sample photo is remembered, and searched for again from there', async ({ page, sandbox }) => {
  await page.goto('/shop')
  await button(page, 'Photo Search').click()
  await button(page, 'Dress').click()
  await expect(button(page, 'Open Product - Silk Dress').first()).toBeVisible()
  // One step back leads from the results to the photo search, the next to the shop with its search
  // bar.
  await page.goBack()
  await page.goBack()
  await searchBar(page).click()
  await button(page, 'Similar to').click()
  await expect(button(page, 'Open Product - Silk Dress').first()).toBeVisible()
  // The second search sends the photo again instead of showing the earlier results.
  expect(await sandbox.requests('partner', 'POST /search')).toHaveLength(2)
})

test('similar products open in a sheet that leads to their pages', async ({ page }) => {
  await page.goto('/shop/pindex/women-dresses')
  const openSheet = () => button(page, 'Find Similar').first().click()
  // A locator looks for its element anew at each use, so this one serves for both openings of the
  // sheet.
  const title = text(page, 'Similar Items')
  await openSheet()
  await button(page, 'Close').click()
  await expect(title).toBeHidden()
  await expect(page).toHaveURL('/shop/pindex/women-dresses')

  await openSheet()
  await expect(title).toBeVisible()
  // The last tile belongs to the sheet only once its products are there; before that it could be
  // one of the listing behind it.
  await expect(text(page, 'Loading...')).toBeHidden()
  await tiles(page).last().click()
  await expect(title).toBeHidden()
  await expect(page).toHaveURL(/\/product\/\d+/)
})

test('a picked color is searched for by its value', async ({ page, sandbox }) => {
  await page.goto('/shop')
  await button(page, 'Color Search').click()
  // Nothing is picked by hand, so this applies the color the picker starts with.
  await button(page, 'Apply').click()
  await expect(tiles(page).first()).toBeVisible()
  const { query } = (await sandbox.lastRequest('partner', 'GET /search'))!
  // The value must be six hex digits in either case, with or without the # in front.
  expect(query.colorhex).toMatch(/^#?[0-9A-F]{6}$/i)
})

test('preset colors that could not be loaded can be tried again', async ({ page, sandbox }) => {
  // Set before the page opens and without a limit, so loading the colors keeps failing until
  // endFaults.
  await sandbox.fault({ service: 'cms', operation: 'ColorSwatches', status: 500 })
  await page.goto('/shop/search-color')
  await page.getByRole('tab', { name: 'Open Tab - Preset' }).click()
  await expect(text(page, kFailure)).toBeVisible()
  await sandbox.endFaults()
  await press(page, 'Try Again')
  await button(page, /Black/i).click()
  await press(page, 'Apply')
  await expect(tiles(page).first()).toBeVisible()
})
