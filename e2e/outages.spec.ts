import type { Page } from '@playwright/test'
import { kFailure } from './find.ts'
import { expect, test } from './fixtures.ts'
import { type Road, screenRoads } from './roads.ts'
import { comeBack, prepareShopper, takeSteps } from './shopper.ts'

const kServices = ['commerce', 'partner', 'recommendations', 'cms', 'favorites', 'ambassador', 'ads', 'fit']

// Nobody looks at the pixels.
test.use({ deviceScaleFactor: 1, contextOptions: { reducedMotion: 'reduce' } })

for (const [name, road] of Object.entries(screenRoads)) {
  test(`${name} gets what it could not have, as soon as the service is there again`, async ({
    page,
    context,
    server,
    sandbox,
  }) => {
    const loading = new Set<unknown>()
    page.on('request', (request) => request.resourceType() === 'fetch' && loading.add(request))
    page.on('requestfinished', (request) => loading.delete(request))
    page.on('requestfailed', (request) => loading.delete(request))
    await prepareShopper(page, server, road)

    /** Opens the screen as at the first start, and gives its words once it rests. */
    const visit = async (down?: string) => {
      const [before, last] = split(road)
      if (before) {
        await page.goto(road.link)
        await takeSteps(page, before)
        await rest(page, loading)
      }
      await sandbox.forgetRequests()
      if (down) await sandbox.fault({ service: down, status: 500 })
      if (before) await takeSteps(page, last)
      else await page.goto(road.link)
      return rest(page, loading)
    }
    const leave = () =>
      page.evaluate(() => {
        localStorage.clear()
        sessionStorage.clear()
      })

    const whole = await visit()
    const asked: string[] = []
    for (const service of kServices) if ((await sandbox.requests(service)).length > 0) asked.push(service)
    for (const service of asked) {
      await leave()
      await visit(service)
      await sandbox.endFaults()
      await context.setOffline(true)
      await context.setOffline(false)
      await comeBack(page)
      const traces = async () => findTraces(whole, await readPage(page))
      await expect.poll(traces, { message: `after an outage of ${service}` }).toEqual([])
    }
  })
}

/** What fails at the start is one thing, what fails in a running app another. */
function split({ steps = [] }: Road) {
  return steps.length > 0 ? [steps.slice(0, -1), steps.slice(-1)] : []
}

/** The texts in view. No number is the same twice. */
const readPage = (page: Page) =>
  page.evaluate(() => {
    const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT)
    const words: string[] = []
    while (texts.nextNode()) {
      const { parentElement, nodeValue } = texts.currentNode
      if (parentElement?.checkVisibility({ visibilityProperty: true }) && nodeValue?.trim())
        words.push(nodeValue.replace(/\d+/g, '0'))
    }
    return words
  })

async function rest(page: Page, loading: Set<unknown>) {
  let words: string[] = []
  const isAtRest = async () => {
    const before = words.join()
    words = await readPage(page)
    return words.length > 0 && words.join() === before && loading.size === 0
  }
  await expect.poll(isAtRest, { intervals: [250] }).toBe(true)
  return words
}

function findTraces(whole: string[], words: string[]) {
  const rest = [...words]
  const missing = whole.filter((text) => {
    const place = rest.indexOf(text)
    if (place >= 0) rest.splice(place, 1)
    return place < 0
  })
  return [...missing, ...rest.filter((text) => text === kFailure)]
}
