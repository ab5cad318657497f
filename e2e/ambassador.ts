import type { Page } from '@playwright/test'
import { button } from './find.ts'
import { test as base } from './fixtures.ts'
import { prepareShopper } from './shopper.ts'

export { expect } from './fixtures.ts'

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
