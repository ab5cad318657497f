import type { Page } from '@playwright/test'
import { button, field } from './find.ts'

export const kAda = 7001
export const kAna = 7002

/** Fills in and sends the sign-in form that is shown. */
export async function signIn(page: Page, email: string, password = 'Passw0rd1') {
  await field(page, 'Email').fill(email)
  await field(page, 'Password').fill(password)
  await button(page, 'Sign In').click()
}
