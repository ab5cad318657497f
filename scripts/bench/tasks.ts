import type { Page } from '@playwright/test'

type TraceEvent = { name: string; tid: number; ts: number; dur?: number; tdur?: number }
type Trace = { traceEvents: TraceEvent[] }

/**
 * What the page's main thread does during the work, on a phone at full speed: a slowed one counts the waiting that slows
 * it as work.
 */
async function trace(page: Page, work: () => Promise<unknown>) {
  const browser = page.context().browser()!
  await browser.startTracing(page, { categories: ['toplevel', 'blink.user_timing'] })
  await work()
  await page.evaluate(() => performance.mark('traced'))
  const { traceEvents }: Trace = JSON.parse(String(await browser.stopTracing()))
  const { tid } = traceEvents.find(({ name }) => name === 'traced')!
  const events = traceEvents.filter((event) => event.tid === tid)
  const named = (wanted: string) => events.filter(({ name }) => name === wanted)
  // Their processor time: it leaves out the waiting for a machine that has other work too.
  const tasks = named('ThreadControllerImpl::RunTask').map(({ ts, dur = 0, tdur = 0 }) => ({
    start: ts,
    end: ts + dur,
    time: tdur / 1000,
  }))
  return { tasks, presses: named('press'), pictures: named('picture') }
}

const sum = (values: number[]) => values.reduce((all, value) => all + value, 0)

/** Milliseconds of the longest tasks during the work, as the mean of so many. */
export async function longestTasks(page: Page, work: () => Promise<unknown>, count = 1) {
  const { tasks } = await trace(page, work)
  const longest = tasks.map(({ time }) => time).toSorted((one, other) => other - one)
  return sum(longest.slice(0, count)) / count
}

/**
 * Milliseconds that the page works on a press and on the next picture, for the slowest press. What else runs between
 * the two is left out: it depends on how soon the machine begins the picture.
 */
export async function slowestPress(page: Page, work: () => Promise<unknown>) {
  const { tasks, presses, pictures } = await trace(page, work)
  const answers = presses.map((press) => {
    const marks = [press, pictures.find(({ ts }) => ts > press.ts)]
    const answering = tasks.filter(({ start, end }) =>
      marks.some((mark) => mark && start <= mark.ts && mark.ts < end),
    )
    return sum(answering.map(({ time }) => time))
  })
  return Math.max(0, ...answers)
}
