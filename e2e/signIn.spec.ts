import type { Page } from '@playwright/test'
import { button, field, heading, kFailure, tab, text } from './find.ts'
import { expect, test } from './fixtures.ts'
import { prepareShopper, stopClock } from './shopper.ts'

const kWrong = 'Incorrect email or password'

async function signIn(page: Page, email: string, password = 'Passw0rd1') {
  await field(page, 'Email').fill(email)
  await field(page, 'Password').fill(password)
  await button(page, 'Sign In').click()
}

async function fillJoinForm(page: Page) {
  await field(page, 'First Name').fill('Eve')
  await field(page, 'Email').fill('eve@shop.test')
  await field(page, 'Password').fill('Passw0rd1')
}

const storedToken = (page: Page) =>
  page.evaluate(() => sessionStorage.getItem(`${location.origin}/customerToken`))

test('with a wrong password the shopper stays a guest, also after a reload', async ({ page, sandbox }) => {
  await page.goto('/account/sign-in')
  await button(page, 'Sign In').click()
  await expect(page.getByText('Please enter a valid email address')).toBeVisible()
  await expect(page.getByText(kWrong)).toHaveCount(0)
  await signIn(page, 'ana@shop.test', 'wrong')
  await expect(page.getByText(kWrong)).toBeVisible()
  await expect(field(page, 'Email')).toHaveValue('ana@shop.test')

  await sandbox.forgetRequests()
  await page.reload()
  await expect(button(page, 'Sign In')).toBeVisible()
  expect(await storedToken(page)).toBeNull()
  expect(await sandbox.requests('commerce', 'customer')).toEqual([])
})

test('a sign-in that fails halfway leaves no customer behind', async ({ page, sandbox }) => {
  await sandbox.fault({ service: 'commerce', operation: 'customer', status: 500 })
  await page.goto('/account/sign-in')
  await signIn(page, 'ana@shop.test')
  await expect(page.getByText(kFailure)).toBeVisible()
  await expect(page.getByText(kWrong)).toHaveCount(0)
  expect(await storedToken(page)).toBeNull()

  await sandbox.endFaults()
  await button(page, 'Sign In').click()
  await expect(page).toHaveURL('/account')
  await page.goto('/account/sign-in')
  await expect(field(page, 'Email')).toHaveValue('ana@shop.test')
  await expect(field(page, 'Password')).toHaveValue('')
})

test('a sign-in does not wait for what surrounds the account', async ({ page, sandbox }) => {
  for (const service of ['partner', 'recommendations', 'favorites']) {
    await sandbox.fault({ service, hold: true })
  }
  await page.goto('/account/sign-in')
  await signIn(page, 'ana@shop.test')
  await expect(page).toHaveURL('/account')
  await sandbox.endFaults()
  await expect(button(page, 'You have 500 points')).toBeVisible()
})

test('the cart learns the e-mail address of the customer who signs in', async ({ page, server, sandbox }) => {
  await prepareShopper(page, server, { cart: { 10401: 1 } })
  await page.goto('/account/sign-in')
  await expect(page.getByTestId('CART_TAB')).toContainText('1')
  await signIn(page, 'ana@shop.test')
  await expect(page).toHaveURL('/account')
  const [request, ...others] = await sandbox.requests('commerce', 'cartBuyerIdentityUpdate')
  expect(request?.body.variables.buyerIdentity).toEqual({ email: 'ana@shop.test' })
  expect(others).toEqual([])
})

test('joining: a refusal stands at its field, then the new customer is a member', async ({
  page,
  sandbox,
}) => {
  await page.goto('/account/sign-in')
  await page.getByText('Join Now').click()
  await field(page, 'First Name').fill('Eve')
  await field(page, 'Email').fill('ana@shop.test')
  await field(page, 'Password').fill(`a1${'x'.repeat(41)}`)
  await button(page, 'Join now').click()
  await expect(page.getByText('Must contain at less than 42 characters')).toBeVisible()
  expect(await sandbox.requests('commerce', 'customerCreate')).toEqual([])

  const message = 'Password cannot start or end with a space'
  const operation = 'customerCreate'
  const userErrors = [{ field: ['input', 'password'], message }]
  await sandbox.fault({ service: 'commerce', operation, userErrors, times: 1 })
  await field(page, 'Password').fill('Passw0rd1 ')
  await button(page, 'Join now').click()
  await expect(page.getByText(message)).toBeVisible()

  await field(page, 'Password').fill('Passw0rd1')
  await expect(page.getByText(message)).toHaveCount(0)
  await button(page, 'Join now').click()
  await expect(page.getByText('Email has already been taken')).toBeVisible()
  await field(page, 'Email').fill('eve@shop.test')
  await expect(page.getByText('Email has already been taken')).toHaveCount(0)
  await button(page, 'Join now').click()
  await expect(page).toHaveURL('/account')

  const created = await sandbox.lastRequest('commerce', 'customerCreate')
  expect(created?.body.variables.input).toEqual({
    acceptsMarketing: true,
    email: 'eve@shop.test',
    firstName: 'Eve',
    lastName: '',
    password: 'Passw0rd1',
  })
  const [membership, ...others] = await sandbox.requests('partner', 'POST /partner/loyalty/user')
  expect(membership?.at).toBeGreaterThan(created!.at)
  expect(others).toEqual([])
})

test('an account whose first sign-in fails waits in the sign-in form', async ({ page, sandbox }) => {
  await page.goto('/account/join')
  await fillJoinForm(page)
  const operation = 'customerAccessTokenCreate'
  await sandbox.fault({ service: 'commerce', operation, status: 500, times: 1 })
  await button(page, 'Join now').click()
  // Until then the other form has the same fields.
  await expect(button(page, 'Sign In')).toBeVisible()
  await expect(field(page, 'Email')).toHaveValue('eve@shop.test')
  await field(page, 'Password').fill('Passw0rd1')
  await button(page, 'Sign In').click()
  await page.getByTestId('ACCOUNT_TAB').click()
  await expect(heading(page, 'Hi Eve')).toBeVisible()
})

test('a link to a new password is asked for, and again after 15 seconds', async ({ page, sandbox }) => {
  await page.clock.install()
  await page.goto('/account/forgot-password')
  await expect(button(page, 'REQUEST')).toBeDisabled()
  await field(page, 'Email').fill('nobody@shop.test')
  await sandbox.fault({ service: 'commerce', operation: 'customerRecover', drop: true })
  await button(page, 'REQUEST').click()
  await expect(page.getByText(kFailure)).toBeVisible()
  await sandbox.endFaults()
  await button(page, 'REQUEST').click()
  await expect(page.getByText('Request Received!')).toBeVisible()
  await expect(page.getByText('nobody@shop.test')).toBeVisible()

  await sandbox.fault({ service: 'commerce', operation: 'customerRecover', drop: true })
  await button(page, 'RESEND EMAIL').click()
  await expect(page.getByText(kFailure)).toBeVisible()
  await sandbox.endFaults()
  await stopClock(page)
  await button(page, 'RESEND EMAIL').click()
  await expect(button(page, 'Email sent')).toBeDisabled()
  await expect(page.getByText(kFailure)).toHaveCount(0)
  await page.clock.runFor(14_000)
  await expect(button(page, 'Email sent')).toBeVisible()
  await page.clock.runFor(1000)
  await expect(button(page, 'RESEND EMAIL')).toBeVisible()
  await page.clock.resume()
  await button(page, 'RETURN TO SIGN IN').click()
  await expect(page).toHaveURL('/account')
})

test.describe('the sheet that a heart opens for a guest', () => {
  const heart = (page: Page) => page.getByRole('button', { name: /^Add to Favorite Products/ }).first()
  const writes = async (sandbox: { requests: (service: string) => Promise<any[]> }) =>
    (await sandbox.requests('favorites')).filter(({ body }) => body.command !== 'get')

  test('closed in whatever way, it sends nothing', async ({ page, sandbox }) => {
    await page.goto('/shop/pindex/women-coats')
    for (const close of [
      () => page.keyboard.press('Escape'),
      () => page.goBack(),
      () => page.getByLabel('Go Back').last().click(),
    ]) {
      await heart(page).click()
      await expect(page.getByText('Not a Member?')).toBeVisible()
      await close()
      await expect(page.getByText('Not a Member?')).toHaveCount(0)
    }
    expect(await writes(sandbox)).toEqual([])
  })

  test('after the sign-in the product is a favorite, and was sent once', async ({ page, sandbox }) => {
    await page.goto('/shop/pindex/women-coats')
    const name = await heart(page).getAttribute('aria-label')
    await heart(page).click()
    // A look at the other panels on the way.
    await page.getByText('Forgot Password?').click()
    await field(page, 'Email').fill('ben@shop.test')
    await button(page, 'REQUEST').click()
    await button(page, 'RETURN TO SIGN IN').click()
    await page.getByText('Join Now').click()
    await expect(page.getByText('Become a Member')).toBeVisible()
    await page.getByLabel('Go Back').last().click()

    await signIn(page, 'ben@shop.test')
    await expect(page.getByText('Not a Member?')).toHaveCount(0)
    await expect(button(page, name!.replace('Add to', 'Remove from'))).toBeVisible()
    expect(await writes(sandbox)).toHaveLength(1)
  })

  test('opened again during a slow sign-in, it answers with the customer who has come', async ({
    page,
    sandbox,
  }) => {
    await page.goto('/shop/pindex/women-coats')
    const name = await heart(page).getAttribute('aria-label')
    await heart(page).click()
    await sandbox.fault({ service: 'commerce', operation: 'customerAccessTokenCreate', hold: true })
    await signIn(page, 'ben@shop.test')
    await page.getByLabel('Go Back').last().click()
    await heart(page).click()
    await expect(page.getByText('Not a Member?')).toBeVisible()
    await sandbox.endFaults()
    await expect(page.getByText('Not a Member?')).toHaveCount(0)
    await expect(button(page, name!.replace('Add to', 'Remove from'))).toBeVisible()
    await expect(page).toHaveURL('/shop/pindex/women-coats')
  })
})

test('joining that ends behind another tab leaves no form behind', async ({ page, sandbox }) => {
  await page.goto('/')
  await text(page, 'Sign in to get all the perks!').click()
  await page.getByRole('link', { name: 'Join Now' }).click()
  await fillJoinForm(page)
  await sandbox.fault({ service: 'commerce', operation: 'customerCreate', hold: true })
  await button(page, 'Join now').click()
  await tab(page, 'ACCOUNT').click()
  await sandbox.endFaults()
  await expect(heading(page, 'Hi Eve')).toBeVisible()
  await tab(page, 'HOME').click()
  await expect(text(page, 'Hi Eve!')).toBeVisible()
})

test('an account whose first sign-in fails behind another tab opens no form there', async ({
  page,
  sandbox,
}) => {
  await page.goto('/')
  await text(page, 'Sign in to get all the perks!').click()
  await page.getByRole('link', { name: 'Join Now' }).click()
  await fillJoinForm(page)
  const operation = 'customerAccessTokenCreate'
  await sandbox.fault({ service: 'commerce', operation, hold: true, status: 500, times: 1 })
  await button(page, 'Join now').click()
  await expect.poll(() => sandbox.requests('commerce', operation)).toHaveLength(1)
  await tab(page, 'ACCOUNT').click()
  await sandbox.endFaults()
  await expect(button(page, 'Create Account')).toBeVisible()
  await tab(page, 'HOME').click()
  await expect(button(page, 'Join now')).toBeEnabled()
  await tab(page, 'ACCOUNT').click()
  await expect(button(page, 'Create Account')).toBeVisible()
})
