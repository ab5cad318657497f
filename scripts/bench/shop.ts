import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { type Browser, type BrowserContext, chromium, type Page } from '@playwright/test'
import { browserPath, kBrowserArgs, kPhone } from '../../e2e/browser.ts'
import { sandboxControl } from '../../test/control.ts'
import { makeFloorPage } from './floorPage.ts'

const kStarts = 9
const kCategory = 'women'
const kTile = '[aria-label^="Open Product - "]'

const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]!

/** A phone that is four times slower than this machine. */
async function slowPhone(browser: Browser): Promise<[Page, BrowserContext]> {
  const context = await browser.newContext(kPhone)
  const page = await context.newPage()
  const session = await context.newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 })
  return [page, context]
}

/** Milliseconds from the start to the first product, and the bytes of JavaScript loaded until then. */
async function start(browser: Browser, address: string) {
  const [page, context] = await slowPhone(browser)
  await page.addInitScript((tile) => {
    const look = () => {
      if (document.querySelector(tile)) Object.assign(globalThis, { firstTile: performance.now() })
      else requestAnimationFrame(look)
    }
    look()
  }, kTile)
  await page.goto(address)
  const time = await page.waitForFunction(() => (globalThis as any).firstTile as number)
  const scripts = await page.evaluate(() =>
    (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
      .filter(({ initiatorType, name }) => initiatorType === 'script' && !name.endsWith('/config.js'))
      .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0),
  )
  const result = { time: await time.jsonValue(), scripts }
  await context.close()
  return result
}

/** Both pages in turn, so that whatever else the machine does weighs on both. */
async function compareStarts(browser: Browser, app: string, floor: string) {
  const runs = { app: [] as number[], floor: [] as number[] }
  let scripts = { app: 0, floor: 0 }
  for (let index = 0; index <= kStarts; index += 1) {
    const [own, least] = [await start(browser, app), await start(browser, floor)]
    scripts = { app: own.scripts, floor: least.scripts }
    if (index === 0) continue // fills the caches of the server
    runs.app.push(own.time)
    runs.floor.push(least.time)
  }
  return { app: median(runs.app), floor: median(runs.floor), scripts }
}

/** Requests that the start sends more than once. */
async function repeatedRequests(browser: Browser, origin: string) {
  const control = sandboxControl(origin)
  await control.forgetRequests()
  const [page, context] = await slowPhone(browser)
  await page.goto(origin)
  await page.getByTestId('HOME_TAB').waitFor()
  await page.waitForLoadState('networkidle', { timeout: 5000 }).catch(() => undefined)
  const response = await fetch(`${origin}/__sandbox/requests`)
  const requests = (await response.json()) as {
    service: string
    operation: string
    query: object
    body: unknown
  }[]
  await context.close()
  const seen = new Set<string>()
  return requests
    .filter(({ service }) => !['sdk', 'images'].includes(service))
    .filter(({ service, operation, query, body }) => {
      const text = JSON.stringify([service, operation, query, body])
      return seen.has(text) || !seen.add(text)
    })
    .map(({ service, operation }) => `${service} ${operation}`)
}

const heapOf = async (page: Page) => {
  const session = await page.context().newCDPSession(page)
  await session.send('HeapProfiler.collectGarbage')
  const { usedSize } = await session.send('Runtime.getHeapUsage')
  return usedSize / 2 ** 20
}

/** The longest task while 500 products scroll by, and how the memory grows on a second pass. */
async function scroll(browser: Browser, address: string) {
  const [page, context] = await slowPhone(browser)
  await page.goto(address)
  await page.locator(kTile).first().waitFor()
  const pass = async (down: boolean) => {
    await page.mouse.move(195, 500)
    for (let step = 0; step < 400; step += 1) {
      await page.mouse.wheel(0, down ? 250 : -250)
      await page.waitForTimeout(16)
    }
  }
  for (let loaded = 50; loaded < 500; loaded += 50) {
    const more = page.getByRole('button', { name: 'Load More' })
    while (!(await more.isVisible())) {
      await page.mouse.move(195, 500)
      await page.mouse.wheel(0, 4000)
      await page.waitForTimeout(50)
    }
    await more.click()
    await page.getByText(`Showing ${loaded + 50} out of`).waitFor({ state: 'attached' })
  }
  await page.evaluate(() => {
    const tasks: number[] = []
    new PerformanceObserver((list) =>
      tasks.push(...list.getEntries().map(({ duration }) => duration)),
    ).observe({
      entryTypes: ['longtask'],
    })
    Object.assign(globalThis, { longTasks: tasks })
  })
  await pass(false)
  const before = await heapOf(page)
  await pass(true)
  await pass(false)
  const after = await heapOf(page)
  const tasks = await page.evaluate(() => (globalThis as any).longTasks as number[])
  await context.close()
  return { longTasks: tasks.map(Math.round), growth: after - before }
}

/** In a process of its own, as `npm start` has it: it shall not wait for this one. */
async function serve(folder: string) {
  const server = spawn('node', ['sandbox/main.ts', '--web', folder], {
    env: { ...process.env, PORT: '0' },
    stdio: ['ignore', 'pipe', 'inherit'],
  })
  const [line] = await once(server.stdout, 'data')
  const [origin = ''] = String(line).match(/http:\S+/) ?? []
  return { origin, close: () => server.kill() }
}

export async function benchShop() {
  const app = await serve('dist/web')
  const floor = await serve(await makeFloorPage(app.origin, kCategory))
  const browser = await chromium.launch({ executablePath: await browserPath(), args: kBrowserArgs })
  try {
    const listing = `${app.origin}/shop/pindex/${kCategory}`
    return {
      start: await compareStarts(browser, listing, floor.origin),
      repeated: await repeatedRequests(browser, app.origin),
      scroll: await scroll(browser, listing),
    }
  } finally {
    await browser.close()
    app.close()
    floor.close()
  }
}
