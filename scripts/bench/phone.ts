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

/** The usual result of each work. They take turns, so that whatever else the machine does weighs on all. */
export async function inTurns<Name extends string>(
  works: Record<Name, () => Promise<number>>,
  rounds: number,
) {
  const results = Object.entries<() => Promise<number>>(works).map(([name, work]) => ({
    name,
    work,
    values: [] as number[],
  }))
  for (let round = 0; round < rounds; round += 1)
    for (const { work, values } of results) values.push(await work())
  return Object.fromEntries(results.map(({ name, values }) => [name, median(values)])) as Record<Name, number>
}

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

/** As a cheap phone is, beside a machine that builds software */
export const kSlow = 4

/** Works on a new phone that is so many times slower than this machine. */
export async function onPhone<T>(browser: Browser, work: (page: Page) => Promise<T>, rate = 1) {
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

type Sight = { selector: string; text?: string }

declare const shifts: number[]
declare function timeInView(sight: Sight): Promise<number>

/** Runs in the page before all else. */
function watch() {
  const shifts: number[] = []
  const take = ({ value = 0 }: PerformanceEntry & { value?: number }) => shifts.push(value)
  const observer = new PerformanceObserver((found) => found.getEntries().forEach(take))
  observer.observe({ type: 'layout-shift', buffered: true })
  const mark = () => {
    performance.mark('press')
    requestAnimationFrame(() => performance.mark('picture'))
  }
  for (const type of ['pointerdown', 'click', 'keydown']) addEventListener(type, mark, { capture: true })
  const isInView = (element: Element) =>
    element.checkVisibility({ visibilityProperty: true }) && element.getBoundingClientRect().top < innerHeight
  const timeInView = ({ selector, text }: Sight) =>
    new Promise((resolve, reject) => {
      const begun = performance.now()
      const look = () => {
        const found = [...document.querySelectorAll(selector)]
        if (found.some((one) => (!text || one.textContent === text) && isInView(one)))
          resolve(performance.now())
        else if (performance.now() - begun > 60_000) reject(new Error(`Never in view: ${text ?? selector}`))
        else requestAnimationFrame(look)
      }
      look()
    })
  Object.assign(globalThis, { shifts, timeInView })
}

/** How much has moved by itself, as a share of the screen. */
export const shiftOf = (page: Page) => page.evaluate(() => shifts.reduce((sum, size) => sum + size, 0))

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
      const begin = ({ timeStamp }: Event) => resolve(timeInView(sight).then((time) => time - timeStamp))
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
