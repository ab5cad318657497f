/*
 * Builds the one style sheet of the pages as a finished `<style>` element, with fonts and the
 * banner embedded as base64 so that they need no requests of their own. All files are read
 * synchronously while the module loads, and the result is a constant; a changed font or banner
 * shows only after a restart. The element is put together as a plain `Html` object, so its CSS
 * goes in just as written here.
 */
import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Html } from './html.ts'

/** The app's own faces, as `npm run gen` cuts them for the browser. They stand in the page, so that its words never change their look. */
const face = (family: string, weights: string, file: string) => {
  // Paths start from the working directory, not from this module, so the process has to be started
  // in the folder that holds `assets` and `art`.
  const path = join(process.cwd(), `assets/fonts/${file}.woff2`)
  // An empty string leaves just a blank line in the style sheet, and the text falls back to the
  // next family of its `font` rule, such as system-ui.
  if (!existsSync(path)) return '' // the sandbox serves without them too
  // Read as bytes and turned straight into base64; decoding the file as text first would corrupt
  // it.
  const font = readFileSync(path).toString('base64')
  // The data URL can stand without quotes, as base64 has only letters, digits, +, / and =, none of
  // which ends a CSS `url()`. `weights` is either one weight or a range of two, as in `400 600`.
  return `@font-face { font-family: ${family}; font-weight: ${weights}; src: url(data:font/woff2;base64,${font}) }`
}
/**
 * Both Lexend faces share a family name, and the browser picks between them by weight: body text
 * at 300 takes the first, buttons at 500 fall in the range 400 to 600 of the second. Headings ask
 * for Montserrat at 500, which is the one weight given here. A rule with a new weight may need a
 * face of its own, or the browser takes the nearest one.
 */
const faces = [
  face('Lexend', '300', 'Lexend_300Light'),
  face('Lexend', '400 600', 'Lexend_400Regular'),
  face('Montserrat', '500', 'Montserrat_500Medium'),
].join('\n')

/**
 * Drawn as the background of `.word`, whose own text is transparent. Other than the fonts, this
 * file is required: without it the read throws and the module does not load.
 */
const word = readFileSync(join(process.cwd(), 'art/app/kvo-banner.svg')).toString('base64')

/** The look of all pages: the shop's, at phone size. */
export const style: Html = {
  html: `<style>
${faces}
*, ::before, ::after { box-sizing: border-box }
html { -webkit-text-size-adjust: 100% }
body { margin: 0; color: #222; background: #fff; font: 300 16px/1.5 Lexend, system-ui, sans-serif }
body > header { display: flex; align-items: center; justify-content: space-between; gap: 16px; padding: 16px; border-bottom: 1px solid #eeeded }
body > footer { padding: 24px 16px 40px; color: #626262; background: #f9f9f9; font-size: 14px }
main { max-width: 640px; margin: 0 auto; padding: 24px 16px 48px }
h1, h2 { font-family: Montserrat, Lexend, system-ui, sans-serif; font-weight: 500; line-height: 1.25 }
h1 { margin: 0 0 16px; font-size: 24px }
h2 { margin: 40px 0 12px; font-size: 18px }
p { margin: 0 0 16px }
a { color: inherit }
small, .quiet { color: #626262; font-size: 14px }
.word { width: 140px; height: 14px; overflow: hidden; color: transparent; background: url(data:image/svg+xml;base64,${word}) center / contain no-repeat }
.links { display: flex; flex-wrap: wrap; gap: 4px 24px }
.links a, nav a { padding: 10px 0 }
.buttons { display: flex; flex-wrap: wrap; gap: 8px; margin-top: 8px }
.buttons button { min-height: 44px; padding: 10px 14px }
label { display: block; margin: 0 0 16px; font-size: 14px; color: #626262 }
input:not([type=radio]), textarea { display: block; width: 100%; min-height: 48px; margin-top: 4px; padding: 10px 12px; border: 1px solid #bdbdbd; border-radius: 4px; background: #fff; color: #222; font: inherit; font-size: 16px }
input:focus-visible, textarea:focus-visible, button:focus-visible, a:focus-visible { outline: 2px solid #222; outline-offset: 2px }
input[type=radio] { width: 20px; height: 20px; margin: 0 12px 0 0; accent-color: #222 }
fieldset { margin: 0 0 24px; padding: 0; border: 0 }
legend { padding: 0 0 4px; font-size: 14px; color: #626262 }
.choice { display: flex; align-items: center; min-height: 44px; margin: 0; color: #222; font-size: 16px }
button, .button { display: inline-block; min-height: 48px; padding: 12px 24px; border: 1px solid #222; border-radius: 4px; background: #fff; color: #222; font: 500 14px/22px Lexend, system-ui, sans-serif; letter-spacing: .6px; text-align: center; text-transform: uppercase; text-decoration: none; cursor: pointer }
button:active, .button:active { opacity: .7 }
button:disabled { opacity: .4; cursor: default }
.button { display: block; margin-top: 12px }
.main { width: 100%; border-color: #000; background: #000; color: #fff }
.row { display: flex; align-items: flex-end; gap: 8px }
.row > label { flex: 1 }
.row > button { margin-bottom: 16px }
.line { display: flex; align-items: center; gap: 16px; padding: 12px 0; border-bottom: 1px solid #eeeded }
.line img { width: 64px; height: 80px; object-fit: cover }
.line img, .goods img { filter: brightness(.95) }
.line > :nth-child(2) { flex: 1; min-width: 0 }
.line + :not(.line) { margin-top: 24px }
.goods { display: grid; grid-template-columns: 1fr 1fr; gap: 24px 8px }
.goods a { text-decoration: none }
.goods img, .picture { display: block; width: 100%; background: #f7f7f7 }
dl { display: grid; grid-template-columns: 1fr auto; gap: 8px 16px; margin: 24px 0 }
dd { margin: 0; text-align: right; font-variant-numeric: tabular-nums }
.total { font-size: 18px; font-weight: 500 }
table { width: 100%; border-collapse: collapse; font-size: 14px }
th, td { padding: 12px 8px; border-bottom: 1px solid #eeeded; text-align: left; font-weight: 300 }
th { font-weight: 500 }
[role=alert] { color: #b5082a }
[role=alert]:empty { display: none }
ol.steps { margin: 24px 0; padding: 0; list-style: none }
ol.steps li { padding: 0 0 20px 20px; border-left: 2px solid #222 }
</style>`,
}
