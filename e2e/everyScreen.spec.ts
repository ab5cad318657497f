import { readdirSync } from 'node:fs'
import { parse } from 'node:path'
import { AxeBuilder } from '@axe-core/playwright'
import type { Page } from '@playwright/test'
import { ModalName, ScreenName } from '../src/navigation/names.ts'
import { test as base, expect } from './fixtures.ts'
import { modalRoads, otherRoads, type Road, screenRoads, sheetRoads } from './roads.ts'
import { prepareShopper, takeSteps } from './shopper.ts'

/** Of a phone with three buttons */
const kPhoneBars = { top: 40, bottom: 48 }
const kTextGroups = readdirSync('src/i18n/en').map((file) => parse(file).name)
const kBrokenText = /\b(undefined|null|NaN)\b|\[object |\{\{/
/** Not within an e-mail address or a link, and not the shop's own host */
const kRawKey = new RegExp(`(?<![\\w./@])(${kTextGroups.join('|')})\\.(?!localhost)[a-zA-Z]`)
/**
 * Cards that are read out by a short name, ours or the CMS's, and not by all the words on them: a tile is not called
 * after its badge and prices too. Any other control has to say what it shows.
 */
const kShortNames =
  /^(Open Product - |Shop |Learn more about paying later|(Summer sale|Evening wear|By the sea): )/

const test = base.extend<{ walk: (road?: Road) => Promise<void>; expectSound: () => Promise<void> }>({
  walk: ({ page, server, sandbox, devTools }, provide) =>
    provide(async (road) => {
      if (!road) throw new Error('This route has no road in roads.ts')
      await devTools.send('Emulation.setSafeAreaInsetsOverride', { insets: kPhoneBars })
      await prepareShopper(page, server, road)
      if (road.flags) await sandbox.data({ flags: road.flags.map((id) => ({ id, value: true })) })
      await page.goto(road.link)
      await takeSteps(page, road.steps)
    }),
  expectSound: ({ page }, provide) => {
    const errors: Error[] = []
    const loading = new Set<unknown>()
    page.on('pageerror', (error) => errors.push(error))
    page.on('request', (request) => request.resourceType() === 'fetch' && loading.add(request))
    page.on('requestfinished', (request) => loading.delete(request))
    page.on('requestfailed', (request) => loading.delete(request))

    return provide(async () => {
      let before: string | undefined
      const hasSettled = async () => {
        const [last, now] = [before, await readPage(page)]
        before = now
        return now === last && loading.size === 0 && !(await page.evaluate(isMoving))
      }
      await expect.poll(hasSettled, { intervals: [150] }).toBe(true)

      const words = before ?? ''
      expect(words.trim()).not.toBe('')
      expect.soft(words).not.toMatch(/Something went wrong/i)
      expect.soft(words).not.toMatch(kBrokenText)
      expect.soft(words).not.toMatch(kRawKey)
      expect.soft(await page.evaluate(findUnderBars, kPhoneBars)).toEqual([])
      expect.soft(await findBarriers(page)).toEqual([])
      expect(errors).toEqual([])
    })
  },
})

// Nobody looks at the pixels, or waits for the hints of a listing to play.
test.use({ deviceScaleFactor: 1, contextOptions: { reducedMotion: 'reduce' } })

for (const [kind, names, roads] of [
  ['screen', ScreenName, screenRoads],
  ['modal', ModalName, modalRoads],
] as [string, Record<string, string>, Record<string, Road>][]) {
  for (const [key, name] of Object.entries(names)) {
    test(`the ${kind} ${key}`, async ({ page, sandbox, walk, expectSound }) => {
      await walk(roads[key])
      // As it comes into view, every other route tells analytics its name.
      const views = async () => (await sandbox.records('analytics')).map(({ args }) => String(args[0]))
      if (name === ScreenName.NotFound) await expect(page).toHaveTitle(/not found/i)
      else await expect.poll(views).toContainEqual(expect.stringMatching(`^${name}(:|$)`))
      await expectSound()
    })
  }
}

for (const [name, road] of Object.entries(sheetRoads)) {
  test(`the sheet for ${name}`, async ({ page, walk, expectSound }) => {
    await walk(road)
    await expect(page.getByRole('dialog').last()).toBeVisible()
    await expectSound()
  })
}

for (const [name, road] of Object.entries(otherRoads)) {
  test(name, async ({ page, walk, expectSound }) => {
    await walk(road)
    await page.getByRole('button').first().waitFor()
    await expectSound()
  })
}

/** What is shown, and what is read out in its place. */
const readPage = (page: Page) =>
  page.evaluate(() => {
    const named = [...document.querySelectorAll('[aria-label], [alt], [placeholder]')]
    const names = named
      .filter((element) => element.checkVisibility({ visibilityProperty: true }))
      .flatMap((element) =>
        ['aria-label', 'alt', 'placeholder'].map((key) => element.getAttribute(key) ?? ''),
      )
    // biome-ignore lint/performance/useDomNodeTextContent: covered screens are in the page too
    const shown = document.body.innerText
    // A countdown never stands still.
    return [document.title, shown, ...names].join('\n').replace(/\b\d+/g, '0')
  })

/** Text on its way in is still too pale. */
const isMoving = () =>
  document
    .getAnimations()
    .some(({ playState, effect }) => playState === 'running' && effect?.getTiming().iterations !== Infinity)

/** Controls and texts that the phone's own bars would cover. What is scrolled or lies behind a sheet does not count. */
function findUnderBars({ top, bottom }: typeof kPhoneBars) {
  const found = new Set<string>()
  const end = innerHeight - bottom
  for (const y of [1, top / 2, top - 2, end + 2, end + bottom / 2, innerHeight - 1]) {
    for (let x = 4; x < innerWidth; x += 8) {
      const hit = document.elementFromPoint(x, y)
      const words = [...(hit?.childNodes ?? [])].some(({ nodeType }) => nodeType === Node.TEXT_NODE)
      const shown = words
        ? hit
        : hit?.closest('button, a, input, [role="button"], [role="tab"], [role="link"]')
      if (!shown) continue
      // A control may be touched beyond its edges, and the ground behind a sheet closes it.
      const box = shown.getBoundingClientRect()
      if (box.top <= y && box.bottom >= y && box.height < innerHeight / 2)
        found.add(shown.getAttribute('aria-label') ?? shown.textContent ?? shown.tagName)
    }
  }
  return [...found]
}

const nameIn = (html: string) => /aria-label="([^"]*)/.exec(html)?.[1] ?? ''

async function findBarriers(page: Page) {
  // The pages in frames are other sites'. Without them the check needs no second page either.
  const { violations } = await new AxeBuilder({ page })
    .setLegacyMode()
    .options({ iframes: false, resultTypes: ['violations'] })
    .analyze()
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) =>
      nodes
        .filter(({ html }) => id !== 'label-content-name-mismatch' || !kShortNames.test(nameIn(html)))
        .map(
          ({ html, any }) => `${id}: ${any[0]?.message ?? ''} ${html.replace(/ (class|style)="[^"]*"/g, '')}`,
        ),
    )
}
