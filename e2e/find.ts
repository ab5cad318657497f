import type { Page } from '@playwright/test'

type Name = string | RegExp

export const kFailure = 'Something went wrong!'

export const button = (page: Page, name: Name) => page.getByRole('button', { name, exact: true })
export const heading = (page: Page, name: Name) => page.getByRole('heading', { name, exact: true })
export const subtab = (page: Page, title: string) => page.getByRole('tab', { name: `Open Tab - ${title}` })
export const tab = (page: Page, name: string) => page.getByTestId(`${name}_TAB`)
export const tiles = (page: Page) => button(page, /^Open Product - /)
export const searchBar = (page: Page) => page.getByRole('textbox', { name: 'Search Bar' })

// Other tabs and covered screens are in the page too. Only a search by role passes over them by itself.
export const field = (page: Page, name: string) =>
  page.getByLabel(name, { exact: true }).filter({ visible: true })
export const text = (page: Page, words: Name) =>
  page.getByText(words, { exact: true }).filter({ visible: true })

/** Ends with the next answer to an operation, when the whole of it is there. */
export async function commerceAnswer(page: Page, operation: string) {
  const response = await page.waitForResponse(
    (candidate) =>
      candidate.url().endsWith('/graphql.json') &&
      candidate.request().postDataJSON()?.operationName === operation,
  )
  await response.finished()
}

export async function press(page: Page, ...names: Name[]) {
  for (const name of names) await button(page, name).click()
}
