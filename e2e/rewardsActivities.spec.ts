/*
 * Checks in a browser how a customer earns points for a birthday, an anniversary, text alerts, an
 * Instagram follow, a Facebook share and a survey. Each test starts on the rewards screen of
 * customer 7002, opened by the shared hook. It then works the page as a shopper would, with faults
 * set in the sandbox, and several read back from there what the app sent. A fault has to be in
 * place before the click that is to meet it.
 */
import { kFailure, text } from './find.ts'
import { expect, test } from './fixtures.ts'
import { button, kProfile, openRewards } from './rewardsPage.ts'
import { comeBack } from './shopper.ts'
import { askToLeave } from './webPages.ts'

/**
 * The ":userId" stays in the text as written, so write('PUT', 'birthday').operation is 'PUT
 * /partner/users/:userId/loyalty/birthday' whoever the customer is. The whole object can be spread
 * into a fault, while lastRequest takes the operation alone.
 */
const write = (method: string, path: string) => ({
  service: 'partner',
  operation: `${method} /partner/users/:userId/loyalty/${path}`,
})
const kFollow = 'POST /partner/loyalty/social-follow'

// The birthday is sent as local midnight in UTC, so its expected value depends on the zone: on 15
// March 2001 New York was five hours behind, hence T05:00 below.
test.use({ timezoneId: 'America/New_York' })
test.beforeEach(({ page, server }) => openRewards(page, server, 7002))

test('a birthday is checked, kept when saving fails, and credited', async ({ page, sandbox }) => {
  const birthday = write('PUT', 'birthday')
  const field = page.getByLabel('Birthday (mm/dd/yyyy)')
  await button(page, /Birthday Bonus - Add Birthday/).click()
  // February has no 30th day. Whoever was born on 1 January 17 years back turns 17 this year, so
  // the second date stays under age on whatever day the test runs.
  for (const [typed, message] of [
    ['02302001', 'Invalid date'],
    [`0101${new Date().getFullYear() - 17}`, 'You must be 18 or older'],
  ] as const) {
    await field.fill(typed)
    await expect(text(page, message)).toBeVisible()
    await expect(button(page, 'SAVE')).toBeDisabled()
  }
  // Unlike fill, pressSequentially adds to the text already there, so the field must be emptied
  // first.
  await field.clear()
  // Neither the letter nor the ninth digit may get in: 03x1520019 has to end as 03/15/2001.
  await field.pressSequentially('03x1520019')
  // The first save uses up this fault, so the second one succeeds with the date that was kept.
  await sandbox.fault({ ...birthday, status: 500, times: 1 })
  await button(page, 'SAVE').click()
  await expect(text(page, kFailure)).toBeVisible()
  await expect(field).toHaveValue('03/15/2001')

  await button(page, 'SAVE').click()
  await expect(text(page, 'Thank you for adding your birthday!')).toBeVisible()
  expect((await sandbox.lastRequest('partner', birthday.operation))?.body).toEqual({
    birthday: '2001-03-15T05:00:00.000Z',
  })
  await button(page, 'Done').click()
  await expect(text(page, 'Birthday Bonus (once/lifetime)')).toBeVisible()
  // The same customer starts with 500 points, as the survey test shows, so the bonus is 100.
  await expect(text(page, '600 points')).toBeVisible()
})

test('an anniversary may be any day of any year, and the write alone decides', async ({ page, sandbox }) => {
  const field = page.getByLabel('Anniversary Date (mm/dd)')
  await button(page, /Anniversary Bonus/).click()
  // There is no month 13 and no 31 April, but 29 February must pass, since no year is asked for.
  for (const [typed, isValid] of [
    ['1301', false],
    ['1231', true],
    ['0431', false],
    ['0229', true],
  ] as const) {
    await field.fill(typed)
    await expect(button(page, 'SAVE')).toBeEnabled({ enabled: isValid })
  }
  // This text must not replace the last valid date: the body expected below is still 02-29.
  await field.fill('1x1x')
  // With no limit on its times, the fault also meets the profile reads after the save. The thanks
  // must appear all the same, because the write itself succeeded.
  await sandbox.fault({ ...kProfile, status: 500 })
  await button(page, 'SAVE').click()
  await expect(text(page, 'Thank you for adding an anniversary!')).toBeVisible()
  expect((await sandbox.lastRequest('partner', write('PUT', 'anniversary').operation))?.body).toEqual({
    anniversary: '02-29',
  })
})

test('a phone number is formatted, can be deleted, and is sent with its country', async ({
  page,
  sandbox,
}) => {
  const sms = write('POST', 'sms')
  const field = page.getByLabel('Phone Number')
  await button(page, /Sign up for Text Alerts/).click()
  await field.pressSequentially('201a')
  await expect(field).toHaveValue('(201)')
  // The first step removes just the bracket; the second takes the digit 1 and, with fewer than
  // three digits left, the opening bracket goes too.
  for (const left of ['(201', '20', '2', '']) {
    await field.press('Backspace')
    await expect(field).toHaveValue(left)
  }
  await field.pressSequentially('2015550123')
  await expect(field).toHaveValue('(201) 555-0123')
  // Nine digits remain, one too few for a number of this country.
  await field.press('Backspace')
  await expect(text(page, 'You need to enter a valid phone number.')).toBeVisible()
  await expect(button(page, 'SIGN ME UP')).toBeDisabled()

  // The prefix of a pasted number sets the country: +44 goes into countryCode, and the other ten
  // digits into phoneNumber.
  await field.fill('+442079460958')
  await sandbox.fault({ ...sms, status: 500, times: 1 })
  await button(page, 'SIGN ME UP').click()
  await expect(text(page, kFailure)).toBeVisible()
  await button(page, 'SIGN ME UP').click()
  await expect(text(page, 'You earned 75 points.')).toBeVisible()
  expect((await sandbox.lastRequest('partner', sms.operation))?.body).toEqual({
    phoneNumber: '2079460958',
    countryCode: '44',
  })
})

test('who does not follow yet is shown the profile, and then asked again', async ({
  page,
  server,
  sandbox,
}) => {
  const field = page.getByLabel('Instagram handle')
  await button(page, /Follow on Instagram/).click()
  // The wait begins before the click, since a popup that opened earlier than the wait would be
  // missed.
  const opened = page.waitForEvent('popup')
  await button(page, 'FOLLOW').click()
  await expect(await opened).toHaveURL(/social\.localhost/)

  await button(page, 'Already Following').click()
  await field.fill('nobody')
  await button(page, 'SAVE').click()
  await expect(text(page, 'Please enter a valid handle starting with @')).toBeVisible()
  // With its @ the handle passes the check of its form and is sent, but the answer leads to the
  // offer to follow instead of points.
  await field.fill('@nobody')
  await button(page, 'SAVE').click()
  await button(page, 'FOLLOW ON INSTAGRAM').click()
  await expect(page.locator('iframe')).toBeVisible()
  await expect(text(page, 'Follow us on Instagram')).toHaveCount(0)
  await expect(text(page, 'corvane')).toBeVisible()
  await expect(page.frameLocator('iframe').getByRole('heading')).toBeVisible()
  const elsewhere = server.sandbox.site('corporate')
  // The first of the frames is the page itself, so index 1 is the iframe.
  expect(await askToLeave(page.frames()[1]!, elsewhere)).toBe(true)
  await expect(text(page, new URL(elsewhere).host)).toBeVisible()

  await page.goBack()
  await expect(field).toHaveValue('')
  await field.click() // Twice at one spot would pass for a double tap.
  await field.fill('@ana')
  await button(page, 'SAVE').click()
  await expect(text(page, 'You earned 75 points.')).toBeVisible()
  await button(page, 'DONE').click()
  await expect(text(page, 'Follow on Instagram (once/lifetime)')).toBeVisible()
  // The handle without an @ is missing from the list, as it was refused before any request.
  const follows = await sandbox.requests('partner', kFollow)
  expect(follows.map(({ body }) => body.handle)).toEqual(['@nobody', '@ana'])
})

test('a follow is sent once, and "DONE" closes both modals', async ({ page, sandbox }) => {
  await button(page, /Follow on Instagram/).click()
  await button(page, 'Already Following').click()
  await page.getByLabel('Instagram handle').fill('@ana')
  // Holding the answer keeps the save under way, so the second click of the double click falls
  // into the busy time.
  await sandbox.fault({ service: 'partner', operation: kFollow, hold: true })
  await button(page, 'SAVE').dblclick()
  await expect(button(page, 'SAVE')).toHaveAttribute('aria-busy', 'true')
  await sandbox.endFaults()
  await button(page, 'DONE').click()
  await expect(page.getByText('Follow us on Instagram')).toHaveCount(0)
  expect(await sandbox.requests('partner', kFollow)).toHaveLength(1)
})

test('sharing is done only once the dialog was shown', async ({ page, sandbox }) => {
  await button(page, /Share on Facebook/).click()
  await sandbox.fault({ service: 'sdk', operation: 'device.share', status: 500, times: 1 })
  await button(page, 'SHARE').click()
  await expect(text(page, kFailure)).toBeVisible()
  await button(page, 'SHARE').click()
  await button(page, 'DONE').click()
  // The share that failed may be recorded as well, so the last record is the one to check.
  const shares = (await sandbox.records('device')).filter(({ call }) => call === 'share')
  expect(shares.at(-1)?.args[0].url).toMatch(/^http:\/\/shop\.localhost:\d+\?refcode=[^&]+&share=facebook$/)
})

test('the survey waits for the member id, encodes it, and learns that it was taken', async ({
  page,
  sandbox,
}) => {
  // Sets the answer to later profile reads. Without arguments the member has no id yet; with false
  // as the second argument, the survey counts as taken.
  const serve = (userId?: string, isAvailableToUser = true) => {
    const eligibleActivities = [{ id: 'complete_survey', points: 25, isAvailableToUser }]
    return sandbox.fault({ ...kProfile, body: { userId, eligibleActivities } })
  }
  // Once the points show, the real profile has been loaded, and the answer set next is met by a
  // later read.
  await expect(text(page, '500 points')).toBeVisible()
  await serve(undefined)
  await button(page, /Take Survey/).click()
  await expect(button(page, 'Take survey')).toBeDisabled()
  await button(page, 'Close').click()

  // Left as it is, the & would end the user parameter and start another one called b.
  await serve('a&b=c')
  await button(page, /Take Survey/).click()
  await button(page, 'Take survey').click()
  await expect
    .poll(async () => (await sandbox.records('device')).find(({ call }) => call === 'openAddress')?.args[0])
    .toMatch(/\/\?user=a%26b%3Dc&source=app$/)

  // Earlier profile reads are dropped, so the single request counted below is the one made on
  // coming back.
  await sandbox.forgetRequests()
  await comeBack(page)
  await expect.poll(() => sandbox.requests('partner', kProfile.operation)).toHaveLength(1)

  await serve('7002', false)
  await button(page, /Take Survey/).click()
  await expect(text(page, 'Thanks for taking our survey!')).toBeVisible()
})
