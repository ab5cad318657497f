import { kFailure } from './find.ts'
import { expect, test } from './fixtures.ts'
import { askToLeave } from './webPages.ts'

const external = (params: Record<string, string>) => `/external?${new URLSearchParams(params)}`

test('a link opens a page of the shop under its host, and back goes through its pages, then leaves', async ({
  page,
  server,
}) => {
  // It sets the address alone.
  await page.goto(
    external({ uri: '/policies/privacy-policy', title: 'Privacy', disableInjectedStyle: 'true' }),
  )
  const shop = page.frameLocator('iframe')
  await expect(shop.getByRole('heading', { name: 'Privacy Policy' })).toBeVisible()
  await expect(page.getByText(new URL(server.sandbox.site('shop')).host)).toBeVisible()
  await expect(page.getByText('Privacy', { exact: true })).toHaveCount(0)
  await expect(shop.getByText('Not in the app')).toBeHidden()

  await shop.getByRole('link', { name: 'Questions and answers' }).click()
  await expect(shop.getByRole('heading', { name: 'Frequently Asked Questions' })).toBeVisible()
  await page.getByLabel('Go Back').click()
  await expect(shop.getByRole('heading', { name: 'Privacy Policy' })).toBeVisible()
  await page.getByLabel('Go Back').click()
  await expect(page.locator('iframe')).toHaveCount(0)
  await expect(page).toHaveURL('/')
})

const kRefused = [
  'javascript:alert(1)',
  'data:text/html,<script>alert(1)</script>',
  // Anybody can have a shop there.
  'https://anyone.myshopify.com/pages/sign-in',
  'foreign',
  '',
]
for (const uri of kRefused) {
  test(`a link cannot open "${uri}"`, async ({ page, server, sandbox }) => {
    const dialogs: string[] = []
    page.on('dialog', (dialog) => {
      dialogs.push(dialog.message())
      return dialog.dismiss()
    })
    await page.goto(external({ uri: uri === 'foreign' ? server.sandbox.site(uri) : uri }))
    await expect(page.getByText("Sorry, we couldn't find the page you were looking for.")).toBeVisible()
    await expect(page.getByLabel('Go Back')).toHaveCount(1)
    await expect(page.locator('iframe')).toHaveCount(0)
    expect(dialogs).toEqual([])
    expect(await sandbox.requests('pages')).toEqual([])
  })
}

test('a page cannot lead to a site that is not allowed, neither directly nor by a short link', async ({
  page,
  server,
}) => {
  const { site, world } = server.sandbox
  await page.goto(external({ uri: '/pages/faq' }))
  const heading = page.frameLocator('iframe').getByRole('heading', { name: 'Frequently Asked Questions' })
  await expect(heading).toBeVisible()
  const frame = page.frames()[1]!
  expect(await askToLeave(frame, site('foreign'))).toBe(false)
  await expect(heading).toBeVisible()

  world.shortLinks.set('lure', site('foreign'))
  await frame.evaluate((address) => location.assign(address), `${site('links')}/lure`)
  await expect(page.getByText(kFailure)).toBeVisible()
  await expect.poll(() => page.frames()[1]?.url()).toBe('about:blank')
})

test('a page that does not come can be tried again', async ({ page, sandbox }) => {
  await sandbox.fault({ service: 'pages', drop: true })
  await page.goto(external({ uri: '/pages/faq' }))
  await expect(page.getByText(kFailure)).toBeVisible()
  await sandbox.endFaults()
  await page.getByText('Try Again').click()
  await expect(page.frameLocator('iframe').getByRole('heading')).toBeVisible()
})

test('a file that a page has made can be saved', async ({ page }) => {
  await page.goto(external({ uri: '/pages/faq' }))
  await expect(page.frameLocator('iframe').getByRole('heading')).toBeVisible()
  const download = page.waitForEvent('download')
  await page.frames()[1]!.evaluate(() => {
    const href = URL.createObjectURL(new Blob(['label']))
    Object.assign(document.createElement('a'), { href, download: 'label.txt' }).click()
  })
  expect((await download).suggestedFilename()).toBe('label.txt')
})

test("the shop's pages are written in the app's own letters", async ({ page, server }) => {
  await page.goto(`${server.sandbox.site('shop')}/pages/live`)
  const letters = await page.evaluate(async () => {
    await document.fonts.ready
    return [...document.fonts].filter(({ status }) => status === 'loaded').map(({ family }) => family)
  })
  expect(letters).toEqual(expect.arrayContaining(['Lexend', 'Montserrat']))
})
