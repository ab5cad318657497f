import { type BrowserContext, expect, type Page } from '@playwright/test'
import type { startSandbox } from '../sandbox/server.ts'
import { sandboxControl } from '../test/control.ts'
import type { Road } from './roads.ts'

type Server = Awaited<ReturnType<typeof startSandbox>>
type Shopper = {
  /** Pieces by the numbers of their variants */
  cart?: Record<number, number>
  /** A customer's number; a guest without it */
  customer?: number
}

const kToken = 'token-of-the-shopper'

/** Lets the page's next start find what a shopper has left there before. */
export async function prepareShopper(page: Page, { sandbox }: Server, { cart, customer }: Shopper) {
  const { origin, world } = sandbox
  const expiresAt = new Date(Date.now() + 1e9).toISOString()
  if (customer) world.customerTokens.set(kToken, { customer, expiresAt })
  const cartId = cart && (await createCart(origin, cart, customer ? kToken : undefined))
  await page.addInitScript(
    ([lasting, token]) => {
      // Only once: what the app itself has stored since is newer.
      if (sessionStorage.getItem('isPrepared')) return
      sessionStorage.setItem('isPrepared', 'true')
      if (lasting) localStorage.setItem(...lasting)
      if (token) sessionStorage.setItem(...token)
    },
    [
      cartId && [`${origin}/cartId`, cartId],
      customer && [`${origin}/customerToken`, JSON.stringify({ token: kToken, expiresAt })],
    ] as ([string, string] | undefined)[],
  )
  await sandboxControl(origin).forgetRequests()
}

/**
 * Makes a minute of one of the app's own limits, which a busy machine may need for the steps before an answer.
 * Clocks that are installed later keep the limit.
 */
export const stretchLimit = (target: BrowserContext | Page, limit: number) =>
  target.addInitScript((limit) => {
    const { setTimeout } = window
    Object.assign(window, {
      setTimeout: (run: TimerHandler, time?: number, ...rest: unknown[]) =>
        setTimeout(run, time === limit ? 60_000 : time, ...rest),
    })
  }, limit)

/** From here on time passes only by `page.clock.runFor`, however busy the machine is. Needs `page.clock.install`. */
export async function stopClock(page: Page) {
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 5000)
}

/** Lets time pass in steps (ms) until something is there. Needs `page.clock.install`. */
export const runClockUntil = (page: Page, isThere: () => Promise<boolean>, step: number) =>
  expect.poll(() => page.clock.runFor(step).then(isThere), { intervals: [50] }).toBe(true)

/** As a browser tells of a page that was covered and is seen again: without a window it does not by itself. */
export const comeBack = (page: Page) =>
  page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))

const control = (page: Page, name: string | RegExp) =>
  (['link', 'tab', 'menu'] as const)
    .reduce(
      (found, role) => found.or(page.getByRole(role, { name, exact: true })),
      page.getByRole('button', { name, exact: true }),
    )
    .first()

export async function takeSteps(page: Page, steps: Road['steps'] = []) {
  for (const step of steps) {
    if (typeof step === 'object' && 'field' in step)
      await page.getByRole('textbox', { name: step.field }).fill(step.text)
    else await control(page, step).click()
  }
}

/** The pages that analytics was told of, as they were opened. */
export const trackedPages = async ({ records }: Pick<ReturnType<typeof sandboxControl>, 'records'>) =>
  (await records('analytics')).filter(({ call }) => call === 'trackState').map(({ args }) => args[0])

async function createCart(origin: string, pieces: Record<number, number>, customerAccessToken?: string) {
  const lines = Object.entries(pieces).map(([variant, quantity]) => ({
    merchandiseId: `gid://shopify/ProductVariant/${variant}`,
    quantity,
  }))
  const response = await fetch(`${origin}/api/2022-10/graphql.json`, {
    method: 'POST',
    headers: {
      'Content-Type': 'application/json',
      'X-Shopify-Storefront-Access-Token': 'sandbox-commerce',
    },
    body: JSON.stringify({
      query: 'mutation ($input: CartInput) { cartCreate(input: $input) { cart { id } } }',
      variables: { input: { lines, buyerIdentity: customerAccessToken && { customerAccessToken } } },
    }),
  })
  const { data } = await response.json()
  return data.cartCreate.cart.id as string
}
