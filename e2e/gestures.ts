import type { Locator, Page } from '@playwright/test'

type Finger = { x: number; y: number; id?: number }

/** Fingers come down at one end of a way, follow it and leave at the other. */
export async function touch(
  page: Page,
  [from, to]: [number, number],
  fingersAt: (way: number) => Finger[],
  halfway?: () => Promise<unknown>,
) {
  const screen = await page.context().newCDPSession(page)
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', touchPoints: Finger[]) =>
    screen.send('Input.dispatchTouchEvent', { type, touchPoints })
  await send('touchStart', fingersAt(from))
  for (let step = 1; step <= 20; step += 1) {
    await send('touchMove', fingersAt(from + ((to - from) * step) / 20))
    if (step === 10) await halfway?.()
  }
  await send('touchEnd', [])
}

async function centerOf(locator: Locator) {
  const { x, y, width, height } = (await locator.boundingBox())!
  return { x: x + width / 2, y: y + height / 2 }
}

export async function dragByMouse(page: Page, locator: Locator, x: number, y: number) {
  const from = await centerOf(locator)
  await page.mouse.move(from.x, from.y)
  await page.mouse.down()
  await page.mouse.move(from.x + x, from.y + y, { steps: 8 })
  await page.mouse.up()
}

export async function dragByFinger(page: Page, locator: Locator, x: number, y: number) {
  const from = await centerOf(locator)
  await touch(page, [0, 1], (part) => [{ x: from.x + x * part, y: from.y + y * part }])
}
