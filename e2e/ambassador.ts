import type { Page } from '@playwright/test'
import { test as base } from './fixtures.ts'
import { prepareShopper } from './shopper.ts'

export { expect } from './fixtures.ts'

export const [kAda, kNoor, kIris, kTheo] = [7001, 7006, 7007, 7008]
export const kFailure = 'Something went wrong!'

export const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
export const text = (page: Page, words: string) =>
  page.getByText(words, { exact: true }).filter({ visible: true })

/** `openProgram` shows the program's screen to a customer. */
export const test = base.extend<{ openProgram: (customer: number) => Promise<void> }>({
  openProgram: ({ page, server }, provide) =>
    provide(async (customer) => {
      await prepareShopper(page, server, { customer })
      await page.goto('/account/influencer')
    }),
})
