import type { Page } from '@playwright/test'
import { button, kFailure, press, subtab, tab } from './find.ts'
import { expect, test } from './fixtures.ts'
import { prepareShopper, runClockUntil } from './shopper.ts'

const kResource = '/personalization/v1/users/:userId/style-preferences'
const [kGet, kPost, kPatch] = [`GET ${kResource}`, `POST ${kResource}`, `PATCH ${kResource}`]
const [kAna, kCleo] = [7002, 7005]

const text = (page: Page, words: string) => page.getByText(words).filter({ visible: true })

/** Up to the last step, which is optional. */
const answerRequiredSteps = (page: Page) =>
  press(page, 'Menswear', 'Next', 'Filter - Red', 'Next', 'Acme', 'Next')

type Entry = { promptId: string; values: { optionId: string; selected: boolean }[] }
const marked = (entries: Entry[]) =>
  Object.fromEntries(
    entries.map(({ promptId, values }) => [
      promptId,
      values.filter(({ selected }) => selected).map(({ optionId }) => optionId),
    ]),
  )

const question = (prompt: string, values: string[], more?: object) => ({
  id: prompt,
  stylePreference: prompt,
  title: `Which ${prompt}?`,
  questionType: 'pills_md',
  options: values.map((value) => ({ id: value, value, label: value })),
  ...more,
})
const step = (id: string, ...questions: object[]) => ({
  id,
  title: `Step ${id}`,
  editingTitle: id,
  questions,
})
const kForMen = { exclusiveToPath: 'menswear' }

/** The second and the last step are for men alone. */
const kForkedQuiz = {
  cms: [
    {
      id: 'quiz',
      steps: [
        step('one', question('gender', ['menswear', 'womenswear'])),
        step('two', question('ties', ['silk', 'wool'], kForMen)),
        step(
          'three',
          question('sizes', ['S', 'M'], { questionType: 'gallery_sm' }),
          question('fits', ['slim']),
        ),
        step('four', question('hats', ['cap'], kForMen)),
      ],
    },
  ],
}

test.describe('the quiz', () => {
  test('a guest takes it, and the answers reach the account at the sign-in', async ({ page, sandbox }) => {
    await page.goto('/account/quiz?quizEndScreenCode=DISCOVER')
    await expect(button(page, 'Next')).toBeDisabled()
    await press(
      page,
      'Menswear',
      'Womenswear',
      'Next',
      'Filter - Red',
      'Next',
      'Acme',
      'Bolt',
      'Corda',
      'Foxglove',
    )
    await expect(text(page, 'You’ve reached the max of 3 brands')).toBeVisible()
    await press(page, 'Bolt')
    await expect(button(page, 'Got it')).toHaveCount(0)
    await press(page, 'Next', 'Bold', 'Bold', 'Skip')
    await expect(text(page, 'Save your quiz and get your 100 rewards points!')).toBeVisible()
    await expect(button(page, 'Exit')).toHaveCount(0)

    await press(page, 'Sign in or join now')
    await page.getByLabel('Email', { exact: true }).fill('ana@shop.test')
    await page.getByLabel('Password', { exact: true }).fill('Passw0rd1')
    await press(page, 'Sign In')
    await expect(page).toHaveURL('/account')
    await expect.poll(() => sandbox.requests('partner', kPost)).toHaveLength(1)
    const sent: Entry[] = (await sandbox.lastRequest('partner', kPost))?.body
    expect(marked(sent)).toEqual({
      gender: ['womenswear'],
      colors: ['red'],
      brands: ['Acme', 'Corda'],
      styles: [],
      additionalInterests: [],
    })
    expect(sent.map(({ values }) => values.length)).toEqual([1, 14, 9, 6, 6])
  })

  test('steps of the other path are passed over, and its answers are kept', async ({
    page,
    server,
    sandbox,
  }) => {
    await sandbox.data(kForkedQuiz)
    await prepareShopper(page, server, { customer: kAna })
    await page.goto('/account/quiz?quizEndScreenCode=NOWHERE')
    await press(page, 'menswear', 'Next', 'wool', 'Go Back', 'womenswear', 'Next')
    await expect(text(page, 'Step three')).toHaveCount(1)
    await page.keyboard.press('Escape')
    await press(page, 'menswear', 'Next')
    await expect(button(page, 'wool')).toHaveAttribute('aria-pressed', 'true')

    await press(page, 'Go Back', 'womenswear', 'Next', 'M', 'Next')
    await expect(button(page, 'Start Shopping')).toBeVisible()
    const sent = await sandbox.lastRequest('partner', kPost)
    expect(marked(sent?.body)).toEqual({ gender: ['womenswear'], sizes: ['M'], fits: [] })
  })

  test('a failed save says so and keeps the answers; a running one takes no press', async ({
    page,
    server,
    sandbox,
  }) => {
    await prepareShopper(page, server, { customer: kAna })
    await sandbox.fault({ service: 'partner', operation: kPost, status: 500, times: 1 })
    await page.goto('/account/quiz?quizEndScreenCode=REWARDS')
    await answerRequiredSteps(page)
    await expect(button(page, 'Skip')).toHaveAttribute('aria-busy', 'false')
    await press(page, 'Skip')
    await expect(text(page, kFailure)).toBeVisible()
    await press(page, 'Go Back', /^(Next|Skip)$/)
    await expect(text(page, kFailure)).toHaveCount(0)

    await sandbox.fault({ service: 'partner', operation: kPost, hold: true })
    await button(page, 'Skip').click({ clickCount: 3 })
    await sandbox.endFaults()
    await expect(button(page, 'Back to Rewards')).toBeVisible()
    const [refused, ...later] = await sandbox.requests('partner', kPost)
    expect(later.map(({ body }) => body)).toEqual([refused?.body])
  })

  test('it starts after a failed load, and without pictures that hang', async ({ page, sandbox }) => {
    await page.clock.install()
    await sandbox.fault({ service: 'cms', operation: 'Quiz', status: 500 })
    await page.goto('/account/quiz')
    await expect(text(page, kFailure)).toBeVisible()
    await sandbox.endFaults()
    await page.route('**/images/**', () => undefined)
    await press(page, 'Try Again')
    await runClockUntil(page, () => button(page, 'Womenswear').isVisible(), 1000)
  })
})

test.describe('the preferences', () => {
  const kPath = '/account/shopping-preferences'

  test('a step is edited, and one without answers is added to', async ({ page, server, sandbox }) => {
    await prepareShopper(page, server, { customer: kCleo })
    await page.goto(kPath)
    await button(page, 'Edit').nth(2).click()
    await expect(button(page, 'Save')).toBeDisabled()
    await expect(page.getByRole('progressbar')).toHaveCount(0)
    await press(page, 'Corda', 'Corda')
    await expect(button(page, 'Save')).toBeDisabled()
    await press(page, 'Corda', 'Save')
    await expect(text(page, 'Brands: Acme, Bolt, Corda')).toBeVisible()

    await press(page, 'Add', 'Bags', 'Save')
    await expect(text(page, 'Further interests: Bags')).toBeVisible()
    expect((await sandbox.requests('partner', kPatch)).map(({ body }) => marked(body))).toEqual([
      { brands: ['Acme', 'Bolt', 'Corda'] },
      { styles: [], additionalInterests: ['bags'] },
    ])

    await button(page, 'Edit').first().click()
    await answerRequiredSteps(page)
    await press(page, 'Skip', 'Done')
    await expect(text(page, 'Shopping for: Menswear')).toBeVisible()
  })

  test('a save that ends after the shopper has left closes nothing more', async ({
    page,
    server,
    sandbox,
  }) => {
    await prepareShopper(page, server, { customer: kCleo })
    await sandbox.fault({ service: 'partner', operation: kPatch, hold: true })
    await page.goto(kPath)
    await press(page, 'Add', 'Bags', 'Save', 'Exit')
    await sandbox.endFaults()
    await expect(text(page, 'Further interests: Bags')).toBeVisible()
    await expect(page).toHaveURL(kPath)
  })

  test('they offer the steps of the path: the menswear path, when none is stored', async ({
    page,
    server,
    sandbox,
  }) => {
    const style = (promptId: string, optionId: string) => [
      { promptId, values: [{ optionId, selected: true }] },
    ]
    await sandbox.data({ ...kForkedQuiz, customers: [{ id: kCleo, style: style('gender', 'womenswear') }] })
    await prepareShopper(page, server, { customer: kCleo })
    await page.goto(kPath)
    await expect(button(page, 'Add')).toHaveCount(1)

    await sandbox.data({ customers: [{ id: kCleo, style: style('sizes', 'S') }] })
    await page.reload()
    await button(page, 'Add').nth(1).click()
    await press(page, 'silk', 'Save')
    await expect(page).toHaveURL(kPath)
    expect(marked((await sandbox.lastRequest('partner', kPatch))?.body)).toEqual({ ties: ['silk'] })
  })

  test('a reset asks first, and says when it fails', async ({ page, server, sandbox }) => {
    await prepareShopper(page, server, { customer: kCleo })
    await sandbox.fault({ service: 'partner', operation: kPost, status: 500, times: 1 })
    await page.goto(kPath)
    await press(page, 'Reset all preferences', 'Cancel', 'Reset all preferences', 'Yes, reset preferences')
    await expect(text(page, kFailure)).toBeVisible()
    await expect(text(page, 'Colors: Black, Green')).toBeVisible()

    await press(page, 'Reset all preferences', 'Yes, reset preferences')
    await expect(button(page, 'Take the quiz')).toBeVisible()
    await expect(text(page, 'Personalize your shopping experience to your taste')).toBeVisible()
    await expect(text(page, kFailure)).toHaveCount(0)
    expect(await sandbox.requests('partner', kPost)).toMatchObject([{ body: [] }, { body: [] }])
  })

  test('Discover invites nobody to begin whose preferences could not be read', async ({
    page,
    server,
    sandbox,
  }) => {
    await prepareShopper(page, server, { customer: kCleo })
    await sandbox.fault({ service: 'partner', operation: kGet, status: 500 })
    await page.goto('/')
    await subtab(page, 'Discover').click()
    await expect(text(page, kFailure)).toBeVisible()
    await expect(text(page, 'Start')).toHaveCount(0)
    await sandbox.endFaults()
    await text(page, 'Try Again').click()
    await expect(text(page, 'Retake Quiz')).toBeVisible()
  })

  for (const fault of [
    { service: 'partner', operation: kGet },
    { service: 'cms', operation: 'Quiz' },
  ]) {
    test(`a failure of ${fault.service} is no invitation to the quiz`, async ({ page, server, sandbox }) => {
      await prepareShopper(page, server, { customer: kCleo })
      await sandbox.fault({ ...fault, status: 500 })
      await page.goto(kPath)
      await expect(text(page, kFailure)).toBeVisible()
      await expect(button(page, 'Take the quiz')).toHaveCount(0)
      // The page has read them, and so has the start, which would take the button away for a moment.
      await expect
        .poll(async () => (await sandbox.requests('partner', kGet)).filter(({ status }) => status))
        .toHaveLength(2)
      await sandbox.endFaults()
      await press(page, 'Try Again')
      await expect(text(page, 'Colors: Black, Green')).toBeVisible()
    })
  }

  test('the points are read again once after the quiz, and each time the answers are shown while it stays open', async ({
    page,
    server,
    sandbox,
  }) => {
    const kProfile = 'GET /partner/users/:userId/loyalty'
    await prepareShopper(page, server, { customer: kAna })
    const body = [{ promptId: 'gender', values: [{ optionId: 'menswear', selected: true }] }]
    await sandbox.fault({ service: 'partner', operation: kPost, body })
    await page.goto(kPath)
    await expect(text(page, 'Get 100 REWARDS POINTS when you take our style quiz!')).toBeVisible()
    await press(page, 'Take the quiz')
    await answerRequiredSteps(page)
    await sandbox.forgetRequests()
    await press(page, 'Skip', 'Done')
    await expect.poll(() => sandbox.requests('partner', kProfile)).toHaveLength(1)
    await press(page, 'Reset all preferences', 'Cancel')
    expect(await sandbox.requests('partner', kProfile)).toHaveLength(1)

    await tab(page, 'HOME').click()
    await tab(page, 'ACCOUNT').click()
    await expect.poll(() => sandbox.requests('partner', kProfile)).toHaveLength(2)
    await press(page, 'Reset all preferences', 'Cancel')
    expect(await sandbox.requests('partner', kProfile)).toHaveLength(2)
  })
})
