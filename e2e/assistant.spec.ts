import type { Page } from '@playwright/test'
import { button } from './find.ts'
import { expect, test } from './fixtures.ts'
import { dragByFinger, dragByMouse } from './gestures.ts'
import { stopClock } from './shopper.ts'

const kApology = /^Uh-oh! Looks like our assistant came up empty-handed/
const kFollowUpHint = 'Ask a follow up question to dig deeper!'
const kResetHint = 'You can always reset here to start a new search!'

const field = (page: Page) => page.getByRole('textbox', { name: /^Ask / })
const waitingText = (page: Page) =>
  page.getByText(
    /^(Not your average|Hold tight|Preparing to|Calculating the|In the meantime|Just a sprinkle)/,
  )

async function ask(page: Page, question: string) {
  await field(page).fill(question)
  await button(page, 'Submit chat').click()
}

test('a prompt is answered after three seconds, and a reset starts over', async ({ page, sandbox }) => {
  const prompt = 'Which black boots go with everything?'
  await sandbox.data({
    answers: [
      { id: prompt, answer: 'These do.', followUp: 'Flat ones?', products: [101, 104], searchTerm: 'boots' },
    ],
  })
  await page.clock.install()
  await page.goto('/shop')
  await button(page, 'AI Search').click()
  await expect(page.getByText(kFollowUpHint)).toBeVisible()
  await expect(button(page, 'Reset')).toBeDisabled()
  await expect(button(page, 'Submit chat')).toBeDisabled()
  await expect(button(page, prompt)).toBeVisible()

  await stopClock(page)
  const reply = page.waitForResponse('**/chat')
  await button(page, prompt).click()
  await reply
  await page.clock.runFor(2999)
  await expect(field(page)).toBeDisabled()
  await expect(page.getByText('These do.')).toHaveCount(0)
  await page.clock.runFor(1)
  await expect(page.getByText('These do.')).toBeAttached()
  await page.clock.resume()
  await expect(page.getByRole('button', { name: /^Open Product - / })).toHaveCount(2)
  await expect(page.getByText('Flat ones?')).toBeVisible()
  expect(JSON.stringify(await sandbox.records('analytics'))).toMatch(/"AssistantChat".*Which black boots/)

  await expect(page.getByText(kResetHint)).toBeVisible()
  await button(page, 'Reset').click()
  await button(page, 'Yes, Reset').click()
  await expect(page.getByText(kResetHint)).toHaveCount(0)
  await button(page, prompt).click()
  await expect
    .poll(async () => (await sandbox.requests('chat')).map(({ body }) => body.chat_history))
    .toEqual([[], []])
})

for (const [means, drag] of Object.entries({ finger: dragByFinger, mouse: dragByMouse })) {
  test(`the card behind an even number of products stays where the ${means} leaves it`, async ({
    page,
    sandbox,
  }) => {
    const id = 'What is soft?'
    const products = [101, 102, 104, 112]
    await sandbox.data({ answers: [{ id, answer: 'This.', followUp: '', products, searchTerm: 'soft' }] })
    await page.goto('/shop/assistant')
    await ask(page, id)
    const tile = page.getByRole('button', { name: /^Open Product - / }).last()
    await tile.hover()
    const viewAll = button(page, 'View All')
    await expect(async () => {
      await drag(page, page.getByLabel('Product Carousel'), -150, 0)
      await expect(viewAll).toBeInViewport({ ratio: 1, timeout: 1000 })
    }).toPass()
    // The row comes to rest where it may snap, which the mouse keeps it from for a while.
    await page.getByLabel('Product Carousel').evaluate(async (row) => {
      for (let left = Number.NaN; left !== row.scrollLeft || row.style.scrollSnapType; ) {
        left = row.scrollLeft
        await new Promise((done) => setTimeout(done, 200))
      }
    })
    await expect(viewAll).toBeInViewport({ ratio: 1 })
  })
}

test('each exchange leads to all products of its own search, also one with a single product', async ({
  page,
  sandbox,
}) => {
  const answer = 'Take this one. '.repeat(30)
  await sandbox.data({
    answers: [
      { id: 'A dress', answer: 'Here.', products: [101], searchTerm: 'dress' },
      { id: 'A bag', answer, products: [104, 110], searchTerm: 'bag' },
    ],
  })
  await page.setViewportSize({ width: 320, height: 568 })
  await page.goto('/shop/assistant')
  await ask(page, 'A dress')
  await ask(page, 'A bag')
  await expect(button(page, 'read more')).toBeVisible()
  // The view rests on the new question, not on the end of its answer.
  await expect
    .poll(async () => (await page.getByText('A bag', { exact: true }).boundingBox())?.y)
    .toBeLessThan(200)
  await expect(page.getByText('A bag', { exact: true })).toBeInViewport()
  expect((await sandbox.lastRequest('chat'))?.body.chat_history).toEqual([
    { inputs: { question: 'A dress' }, outputs: { answer: 'Here.' } },
  ])

  await button(page, 'View All').first().click()
  await expect
    .poll(async () => (await sandbox.lastRequest('partner', 'GET /search'))?.query)
    .toMatchObject({ term: 'dress', vectorizeTerm: '1' })
})

test('a question that is never answered ends in an apology after 45 seconds', async ({ page, sandbox }) => {
  await page.route('**/chat', () => undefined, { times: 1 })
  await page.clock.install()
  await page.goto('/shop/assistant')
  await field(page).fill('Anyone there?')
  await stopClock(page)
  await field(page).press('Enter')
  const firstText = await waitingText(page).textContent()
  await page.clock.runFor(3600)
  await expect(waitingText(page)).not.toHaveText(firstText!)
  await page.clock.fastForward(41_000)
  await expect(field(page)).toBeDisabled()
  await page.clock.runFor(400)
  await page.clock.resume()
  await expect(page.getByText(kApology)).toBeVisible()

  await ask(page, 'A hat')
  await expect
    .poll(async () => (await sandbox.lastRequest('chat'))?.body.chat_history)
    .toEqual([
      { inputs: { question: 'Anyone there?' }, outputs: { answer: expect.stringMatching(kApology) } },
    ])
})

test('hints move on with a touch of the field or their cross, and stay away; the beta has its page', async ({
  page,
}) => {
  await page.goto('/shop/assistant')
  await expect(page.getByText(kFollowUpHint)).toBeVisible()
  await field(page).click()
  await expect(page.getByText(kResetHint)).toBeVisible()
  await button(page, 'Close').click()
  await expect(page.getByText(kResetHint)).toHaveCount(0)
  await page.reload()
  await expect(button(page, 'Which black boots go with everything?')).toBeVisible()
  await expect(button(page, 'Close')).toHaveCount(0)
  await button(page, 'Beta').click()
  await expect(page.getByText(/^Introducing our innovative beta feature/)).toBeVisible()
})
