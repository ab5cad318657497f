import type { Page } from '@playwright/test'

export const kAda = 7001
export const kAna = 7002
export const kWentWrong = 'Something went wrong!'

// Other tabs and covered screens are in the page too.
export const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
export const field = (page: Page, name: string) =>
  page.getByLabel(name, { exact: true }).filter({ visible: true })
export const text = (page: Page, words: string | RegExp) =>
  page.getByText(words, { exact: true }).filter({ visible: true })

/** Fills in and sends the sign-in form that is shown. */
export async function signIn(page: Page, email: string, password = 'Passw0rd1') {
  await field(page, 'Email').fill(email)
  await field(page, 'Password').fill(password)
  await button(page, 'Sign In').click()
}
