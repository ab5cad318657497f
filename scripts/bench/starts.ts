import type { Page } from '@playwright/test'
import { sandboxControl } from '../../test/control.ts'
import { kListing, kTile, median, onPhone, type Stage, sizesOf, timeOpening } from './phone.ts'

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

/** Milliseconds to the first goods. The pages take turns, so that whatever else the machine does weighs on all. */
export async function compareStarts({ browser, app, floor }: Stage, rate: number) {
  const pages = { home: [app, kHomeGoods], listing: [app + kListing, kTile], floor: [floor, kTile] } as const
  const runs = { home: [] as number[], listing: [] as number[], floor: [] as number[] }
  const scripts = { home: 0, listing: 0, floor: 0 }
  for (let round = 0; round <= kStarts; round += 1) {
    for (const name of ['home', 'listing', 'floor'] as const) {
      const [address, selector] = pages[name]
      const start = async (page: Page) => {
        const time = await timeOpening(page, address, { selector })
        scripts[name] = await bytesOf(page, '(?<!/config)\\.js$', time)
        if (round > 0) runs[name].push(time) // the first round fills the caches of the server
      }
      await onPhone(browser, start, rate)
    }
  }
  return { home: median(runs.home), listing: median(runs.listing), floor: median(runs.floor), scripts }
}

/** What a start on Home asks for and does until all tabs stand. */
export async function watchStart({ browser, app }: Stage) {
  const control = sandboxControl(app)
  const tasks: number[] = []
  let fonts = 0
  for (let round = 0; round < 3; round += 1) {
    await control.forgetRequests()
    await onPhone(browser, async (page) => {
      const shown = await timeOpening(page, app, { selector: kHomeGoods })
      await page.waitForTimeout(6000)
      // Home has the first moments to itself.
      tasks.push(Math.max(0, ...(await sizesOf(page, 'longtask', shown + 900))))
      fonts = await bytesOf(page, '\\.(ttf|woff2)$')
    })
  }
  const seen = new Set<string>()
  const repeated = (await control.requests(''))
    .filter(({ service }) => !['sdk', 'images'].includes(service))
    .filter(({ service, operation, query, body }) => {
      const text = JSON.stringify([service, operation, query, body])
      return seen.has(text) || !seen.add(text)
    })
    .map(({ service, operation }) => `${service} ${operation}`)
  return { fonts, repeated, longestTask: median(tasks) }
}
