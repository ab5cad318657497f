import type { Page } from '@playwright/test'
import { sandboxControl } from '../../test/control.ts'
import { inTurns, kListing, kTile, onPhone, type Stage, timeOpening } from './phone.ts'
import { longestTasks } from './tasks.ts'

const kStarts = 7

/** Home begins with promotions and brands; its goods are the first of the CMS's or the shop's pictures. */
const kHomeGoods = `img[src*="/images/"]:not([src*="/assets/"]), ${kTile}`

/** Bytes of the files of that ending which were asked for until then. */
const bytesOf = (page: Page, ending: string, until = Number.MAX_VALUE) =>
  page.evaluate(
    ([ending, until]) =>
      (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
        .filter(({ name, startTime }) => new RegExp(ending).test(name) && startTime < until)
        .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0),
    [ending, until] as const,
  )

/** Milliseconds to the first goods, and the bytes of script that were asked for until then. */
export async function compareStarts({ browser, app, floor }: Stage, rate: number) {
  const scripts = { home: 0, listing: 0, floor: 0 }
  const start = (name: keyof typeof scripts, address: string, selector: string) => () =>
    onPhone(
      browser,
      async (page) => {
        const time = await timeOpening(page, address, { selector })
        scripts[name] = await bytesOf(page, '(?<!/config)\\.js$', time)
        return time
      },
      rate,
    )
  const starts = {
    home: start('home', app, kHomeGoods),
    listing: start('listing', app + kListing, kTile),
    floor: start('floor', floor, kTile),
  }
  await inTurns(starts, 1) // fills the caches of the server
  return { ...(await inTurns(starts, kStarts)), scripts }
}

/** What a start on Home asks for and does until all tabs stand. */
export async function watchStart({ browser, app, floor }: Stage) {
  const control = sandboxControl(app)
  let fonts = 0
  const tasks = await inTurns(
    {
      tabs: async () => {
        await control.forgetRequests()
        return onPhone(browser, async (page) => {
          await timeOpening(page, app, { selector: kHomeGoods })
          await page.waitForTimeout(700) // Home has the first moments to itself.
          const longest = await longestTasks(page, () => page.waitForTimeout(5000))
          fonts = await bytesOf(page, '\\.(ttf|woff2)$')
          return longest
        })
      },
      floor: () =>
        onPhone(browser, (page) => longestTasks(page, () => timeOpening(page, floor, { selector: kTile }))),
    },
    3,
  )
  const seen = new Set<string>()
  const repeated = (await control.requests(''))
    .filter(({ service }) => !['sdk', 'images'].includes(service))
    .filter(({ service, operation, query, body }) => {
      const text = JSON.stringify([service, operation, query, body])
      return seen.has(text) || !seen.add(text)
    })
    .map(({ service, operation }) => `${service} ${operation}`)
  return { fonts, repeated, tasks }
}
