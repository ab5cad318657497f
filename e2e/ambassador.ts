import type { Page } from '@playwright/test'
import type { sandboxControl } from '../test/control.ts'
import { button } from './find.ts'
import { test as base, expect } from './fixtures.ts'
import { comeBack, prepareShopper } from './shopper.ts'

export { expect }

export const [kAda, kNoor, kIris, kTheo] = [7001, 7006, 7007, 7008]

/** `openProgram` shows the program's screen to a customer. */
export const test = base.extend<{ openProgram: (customer: number) => Promise<void> }>({
  openProgram: ({ page, server }, provide) =>
    provide(async (customer) => {
      await prepareShopper(page, server, { customer })
      await page.goto('/account/influencer')
    }),
})

export async function logInWithPayPal(page: Page, choice: string) {
  await button(page, '+ PayPal').click()
  await button(page, 'Log in with PayPal').click()
  await page.frameLocator('iframe').getByRole('link', { name: choice }).click()
}

/**
 * After more than ten minutes the customer is back without a network, and then with one. What `operation` reads is on
 * its way until `endFaults`. Needs `page.clock.install`.
 */
export async function comeBackLate(
  page: Page,
  sandbox: ReturnType<typeof sandboxControl>,
  operation: string,
) {
  const service = 'ambassador'
  await page.clock.fastForward(11 * 60_000)
  await page.context().setOffline(true)
  const missed = page.waitForEvent('requestfailed', (request) => request.url().includes(`/${service}/`))
  await comeBack(page)
  await missed
  await sandbox.forgetRequests()
  await sandbox.fault({ service, hold: true })
  await page.context().setOffline(false)
  const askAgain = () => comeBack(page).then(() => sandbox.requests(service, operation))
  await expect.poll(askAgain).toHaveLength(1)
}
