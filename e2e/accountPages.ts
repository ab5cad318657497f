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

/** All but the state, which is chosen from a list. */
export async function enterAddress(page: Page) {
  const entries = {
    'First Name': 'Ada',
    'Last Name': 'Byron',
    'Address Line 1': '1 Elm Street',
    'Address Line 2': 'Suite 4',
    City: 'Cody',
    'ZIP Code': '824141234',
    'Phone Number': '(307) 555-0100',
  }
  for (const [name, value] of Object.entries(entries)) await field(page, name).fill(value)
}
