import { spawn } from 'node:child_process'
import { once } from 'node:events'
import type { Browser, Page } from '@playwright/test'
import { kPhone } from '../../e2e/browser.ts'

/** The browser, and the origins of the app and of the floor */
export type Stage = { browser: Browser; app: string; floor: string }

export const kCategory = 'women'
export const kListing = `/shop/pindex/${kCategory}`
export const kTile = '[aria-label^="Open Product - "]'

export const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]!

/** In a process of its own, as `npm start` has it: it shall not wait for this one. */
export async function serve(folder: string) {
  const server = spawn('node', ['sandbox/main.ts', '--web', folder], {
    env: { ...process.env, PORT: '0' },
    stdio: ['ignore', 'pipe', 'inherit'],
  })
  const [line] = await once(server.stdout, 'data')
  const [origin = ''] = String(line).match(/http:\S+/) ?? []
  return { origin, close: () => server.kill() }
}

/** Works on a new phone that is so many times slower than this machine. */
export async function onPhone<T>(browser: Browser, work: (page: Page) => Promise<T>, rate = 4) {
  const context = await browser.newContext(kPhone)
  const page = await context.newPage()
  const session = await context.newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate })
  await page.addInitScript(watch)
  try {
    return await work(page)
  } finally {
    await context.close()
  }
}

type Entry = { at: number; size: number }
type Kind = 'longtask' | 'event' | 'layout-shift'
type Sight = { selector: string; text?: string }

declare const entries: Record<Kind, Entry[]>
declare function timeInView(sight: Sight): Promise<number>

/** Runs in the page before all else. */
function watch() {
  const entries: Record<string, Entry[]> = { longtask: [], event: [], 'layout-shift': [] }
  for (const [type, list] of Object.entries(entries)) {
    const take = ({ startTime, duration, value }: PerformanceEntry & { value?: number }) =>
      list.push({ at: startTime, size: value ?? duration })
    const options = { type, buffered: true, durationThreshold: 16 }
    new PerformanceObserver((found) => found.getEntries().forEach(take)).observe(options)
  }
  const isInView = (element: Element) =>
    element.checkVisibility({ visibilityProperty: true }) && element.getBoundingClientRect().top < innerHeight
  const timeInView = ({ selector, text }: Sight) =>
    new Promise((resolve) => {
      const look = () => {
        const found = [...document.querySelectorAll(selector)]
        if (found.some((one) => (!text || one.textContent === text) && isInView(one)))
          resolve(performance.now())
        else requestAnimationFrame(look)
      }
      look()
    })
  Object.assign(globalThis, { entries, timeInView })
}

/** The sizes of what the browser has noted since then: milliseconds, or shares of the screen that moved. */
export const sizesOf = (page: Page, kind: Kind, since = 0) =>
  page.evaluate(([kind, since]) => entries[kind].filter(({ at }) => at >= since).map(({ size }) => size), [
    kind,
    since,
  ] as const)

export const now = (page: Page) => page.evaluate(() => performance.now())

/** Milliseconds from opening an address until the sight is in view. */
export async function timeOpening(page: Page, address: string, sight: Sight) {
  await page.addInitScript((sight) => Object.assign(globalThis, { opened: timeInView(sight) }), sight)
  await page.goto(address, { waitUntil: 'commit' })
  await page.waitForFunction('globalThis.opened', undefined, { polling: 200 })
  return page.evaluate<number>('opened')
}

/** Milliseconds from the first touch or key of `act` until the sight is in view. */
export async function timeAction(page: Page, act: () => Promise<unknown>, sight: Sight) {
  await page.evaluate((sight) => {
    const done = new Promise((resolve) => {
      const begin = async ({ timeStamp }: Event) => resolve((await timeInView(sight)) - timeStamp)
      for (const type of ['pointerdown', 'keydown'])
        addEventListener(type, begin, { capture: true, once: true })
    })
    Object.assign(globalThis, { done })
  }, sight)
  await act()
  return page.evaluate<number>('done')
}

/** Megabytes that the page's script holds on to. */
export async function heapOf(page: Page) {
  const session = await page.context().newCDPSession(page)
  await session.send('HeapProfiler.collectGarbage')
  const { usedSize } = await session.send('Runtime.getHeapUsage')
  return usedSize / 2 ** 20
}
