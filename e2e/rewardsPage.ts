/*
 * Opens the rewards screen for a given customer, and finds buttons by exact name even while a
 * modal covers a button of the same name.
 */
import type { Page } from '@playwright/test'
import { prepareShopper } from './shopper.ts'

export const kProfile = { service: 'partner', operation: 'GET /partner/users/:userId/loyalty' }

/** Of a modal and the screen below it, the modal's. */
export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last()

export async function openRewards(
  page: Page,
  server: Parameters<typeof prepareShopper>[1],
  customer: number,
) {
  // Preparation comes before the first navigation, so that the screen loads for this customer.
  await prepareShopper(page, server, { customer })
  await page.goto('/account/rewards')
}
