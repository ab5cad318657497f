import type { Page } from '@playwright/test'
import { enterAddress, kAda, kAna, signIn } from './accountPages.ts'
import { button, field, heading, kFailure, text } from './find.ts'
import { expect, test } from './fixtures.ts'
import { prepareShopper, stopClock } from './shopper.ts'

const kCleo = 7005
const kBook = '/account/address-book'
const asDefault = (page: Page) => page.getByRole('switch', { name: 'Set as default address' })
const editAnasAddress = (page: Page) => text(page, '201 555-0123').click()

test('a new address is saved whole, also at the second try', async ({ page, server, sandbox }) => {
  await prepareShopper(page, server, { customer: kAda })
  await page.goto(kBook)
  await button(page, 'Add new address').click()
  await button(page, 'State').click()
  await expect(button(page, 'Previous Item - State')).toBeDisabled()
  await button(page, 'Wyoming').click()
  await expect(button(page, 'Next Item - State')).toBeDisabled()
  await button(page, 'Done').click()
  await button(page, 'State - WY').click()
  await expect(button(page, 'Wyoming')).toBeInViewport()
  await button(page, 'Done').click()
  await expect(button(page, 'Done')).toHaveCount(0)
  await enterAddress(page)
  await expect(button(page, 'Save')).toBeDisabled()
  await field(page, 'Phone Number').blur()

  await sandbox.fault({ service: 'commerce', operation: 'customerAddressCreate', status: 500, times: 1 })
  await button(page, 'Save').click()
  await expect(text(page, kFailure)).toBeVisible()
  await button(page, 'Save').click()
  await expect(page.getByRole('button', { name: /^Ada Byron/ })).toHaveText(
    ['Ada Byron', '1 Elm Street', 'Suite 4', 'Cody, Wyoming 82414-1234', '307 555-0100'].join(''),
  )
})

test('an address becomes the default one, and keeps its phone number', async ({ page, server, sandbox }) => {
  await prepareShopper(page, server, { customer: kAna })
  await page.goto(kBook)
  await editAnasAddress(page)
  await expect(button(page, 'State - CA')).toBeVisible()
  await expect(button(page, 'Update')).toBeDisabled()
  await asDefault(page).click()

  // On a phone the press comes while the emptied field still has the focus.
  await field(page, 'Last Name').fill('')
  await button(page, 'Update').dispatchEvent('click')
  await expect(text(page, 'Last Name is required')).toBeVisible()
  await field(page, 'Last Name').fill('Reyes')
  await button(page, 'Update').click()

  await expect(text(page, 'Default Address')).toBeVisible()
  const updates = await sandbox.requests('commerce', 'customerAddressUpdate')
  expect(updates.map(({ body }) => body.variables.address)).toMatchObject([
    { lastName: 'Reyes', phone: '+12015550123', province: 'California', country: 'US' },
  ])
  await editAnasAddress(page)
  await expect(asDefault(page)).toBeChecked()
  await expect(asDefault(page)).toBeDisabled()
})

test('an address abroad stays in its country', async ({ page, server, sandbox }) => {
  Object.assign(server.sandbox.world.customers.get(kAna)!.addresses[0]!, {
    country: 'CA',
    province: 'Ontario',
  })
  await prepareShopper(page, server, { customer: kAna })
  await page.goto(kBook)
  await editAnasAddress(page)
  await expect(field(page, 'State')).toHaveValue('Ontario')
  await field(page, 'State').fill('Quebec')
  await field(page, 'ZIP Code').fill('K1A 0B1')
  await field(page, 'ZIP Code').blur()
  await button(page, 'Update').click()
  await expect(text(page, 'San Diego, Quebec K1A 0B1')).toBeVisible()
  expect(
    (await sandbox.lastRequest('commerce', 'customerAddressUpdate'))?.body.variables.address.country,
  ).toBe('CA')
})

test('an address says what keeps it from being updated', async ({ page, server }) => {
  await prepareShopper(page, server, { customer: kCleo })
  await page.goto(kBook)
  await text(page, 'Default Address').click()
  await expect(text(page, 'Please enter a valid phone number.')).toBeVisible()
  await field(page, 'Phone Number').fill('2145550100')
  await field(page, 'Phone Number').blur()
  await button(page, 'Update').click()
  await expect(text(page, '214 555-0100')).toBeVisible()
})

test('a refused removal says so for three seconds', async ({ page, server, sandbox }) => {
  const remove = async () => {
    await editAnasAddress(page)
    await button(page, 'Remove This Address').click()
    await expect(button(page, 'Remove')).toBeInViewport({ ratio: 1 })
  }
  await page.clock.install()
  await prepareShopper(page, server, { customer: kAna })
  const userErrors = [{ message: 'No' }]
  await sandbox.fault({ service: 'commerce', operation: 'customerAddressDelete', userErrors, times: 1 })
  await page.goto(kBook)
  await remove()
  await stopClock(page)
  await button(page, 'Remove').click()
  await expect(text(page, 'Error removing the address')).toBeVisible()
  await page.clock.runFor(3000)
  await expect(text(page, 'Error removing the address')).toHaveCount(0)

  await page.clock.resume()
  await remove()
  // Sooner, it would pass for the second tap of the press that opened the sheet.
  await page.clock.runFor(500)
  await button(page, 'Remove').click()
  await expect(text(page, 'No address saved')).toBeVisible()
})

test('the book loads after a sign-in, and again after a failure', async ({ page, sandbox }) => {
  await sandbox.fault({ service: 'commerce', operation: 'savedAddresses', status: 500 })
  await page.goto(kBook)
  await signIn(page, 'ana@shop.test')
  await expect(text(page, kFailure)).toBeVisible()
  await sandbox.endFaults()
  await button(page, 'Try Again').click()
  await editAnasAddress(page)
  await expect(page).toHaveURL(/address-book\/\d+$/)
  await page.reload()
  await expect(page.getByText("Sorry, we couldn't find the page")).toBeVisible()
})

test('an address that is open while the session ends is there again for its customer alone', async ({
  page,
  server,
}) => {
  const signInAgain = async (email: string) => {
    await asDefault(page).click()
    server.sandbox.world.customerTokens.clear()
    await button(page, 'Update').click()
    await signIn(page, email)
  }
  await prepareShopper(page, server, { customer: kAna })
  await page.goto(kBook)
  await editAnasAddress(page)
  await signInAgain('ana@shop.test')
  await expect(field(page, 'City')).toHaveValue('San Diego')
  await expect(heading(page, 'Edit Address')).toBeVisible()
  await signInAgain('ben@shop.test')
  await expect(text(page, 'Hi Ben')).toBeVisible()
  await expect(field(page, 'City')).toHaveCount(0)
})

test('what was saved is there at once, however slow the list is, and no later change undoes it', async ({
  page,
  server,
  sandbox,
}) => {
  const addresses = () => server.sandbox.world.customers.get(kAna)!.addresses
  const change = async (name: string, value: string) => {
    await field(page, name).fill(value)
    await field(page, name).blur()
    await button(page, 'Update').click()
  }
  await prepareShopper(page, server, { customer: kAna })
  await page.goto(kBook)
  await editAnasAddress(page)
  await sandbox.fault({ service: 'commerce', operation: 'savedAddresses', hold: true })
  await change('Address Line 1', '9 Harbor Road')
  await text(page, '9 Harbor Road').click()
  await change('Phone Number', '2145550100')
  await expect(text(page, '214 555-0100')).toBeVisible()
  expect(addresses()).toMatchObject([{ address1: '9 Harbor Road', phone: '2145550100' }])

  // Whoever goes back during the save, and opens the address again as it was, changes only what they change.
  await sandbox.endFaults()
  await sandbox.fault({ service: 'commerce', operation: 'customerAddressUpdate', hold: true })
  await text(page, '9 Harbor Road').click()
  await change('Address Line 1', '3 Mill Lane')
  await page.goBack()
  await text(page, '9 Harbor Road').click()
  await change('City', 'Austin')
  await sandbox.endFaults()
  await expect(text(page, '3 Mill Lane')).toBeVisible()
  expect(addresses()).toMatchObject([{ address1: '3 Mill Lane', city: 'Austin' }])
})

test('the first address stands in the book before the list is read again', async ({
  page,
  server,
  sandbox,
}) => {
  await prepareShopper(page, server, { customer: kAda })
  await page.goto(kBook)
  await button(page, 'Add new address').click()
  await button(page, 'State').click()
  await button(page, 'Wyoming').click()
  await button(page, 'Done').click()
  await enterAddress(page)
  await field(page, 'Phone Number').blur()
  // Whoever closes the form meanwhile is not told that there is none.
  await sandbox.fault({ service: 'commerce', hold: true })
  await button(page, 'Save').click()
  await page.goBack()
  await expect(button(page, 'Save')).toHaveCount(0)
  await expect(text(page, 'No address saved')).toHaveCount(0)
  await sandbox.endFaults()
  await expect(text(page, '1 Elm Street')).toBeVisible()
})
