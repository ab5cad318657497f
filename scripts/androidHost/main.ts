// Starts the app's Android script in a host that plays the phone, and shops there: main.ts FOLDER
// That shows what neither a browser nor tests with stand-ins can: the script fits its engine, starts, uses only what the
// linked libraries have, and comes to rest. How it looks and moves, and web pages, are not seen here.
import { execFileSync } from 'node:child_process'
import { globSync } from 'node:fs'
import { devNull } from 'node:os'
import { Worker } from 'node:worker_threads'
import { getConfig } from 'expo/config'
import { sandboxConfig } from '../../sandbox/config.ts'
import { startSandbox } from '../../sandbox/server.ts'
import type { Message, Order } from './phone.ts'
import type { Shown } from './views.ts'

const kPatience = 60_000
/** Milliseconds without a new drawing */
const kRest = 1000
const kCompilers: Record<string, string> = { linux: 'linux64-bin', darwin: 'osx-bin', win32: 'win64-bin' }

const script = globSync(`${process.argv[2]}/_expo/static/js/android/*.js`)[0]!
const compiler = `node_modules/hermes-compiler/hermesc/${kCompilers[process.platform]}/hermesc`
execFileSync(compiler, ['-emit-binary', '-O0', '-w', '-out', devNull, script], { stdio: 'inherit' })

const { sandbox } = await startSandbox({ port: 0 })
const { exp } = getConfig('.', { skipSDKVersionRequirement: true })
const workerData = {
  script,
  manifest: JSON.stringify({ ...exp, extra: { corvane: sandboxConfig(sandbox.port) } }),
}

const faults: string[] = []
const readOut: string[] = []
let shown: Shown = { texts: [], names: [] }
let drawnAt = Date.now()
let isFree = false
const phone = new Worker(new URL('./phone.ts', import.meta.url), { workerData })
phone.on('message', ({ fault, drawn, heard, isFree: isAnswer }: Message) => {
  if (fault) faults.push(fault)
  if (heard) readOut.push(heard)
  if (isAnswer) isFree = true
  if (!drawn) return
  shown = drawn
  drawnAt = Date.now()
})

async function until(isSo: () => boolean, fault: string) {
  for (const end = Date.now() + kPatience; !isSo(); await new Promise((resolve) => setTimeout(resolve, 50))) {
    if (faults.length) throw new Error(faults.join('\n'))
    if (Date.now() > end) throw new Error(`${fault}. It shows: ${shown.texts.join(' | ')}`)
  }
}

/** Silence counts only when the phone has had the time to draw: the machine may be busy with other things. */
async function rest() {
  const isQuiet = () => Date.now() - drawnAt > kRest
  do {
    await until(isQuiet, 'The app does not come to rest')
    isFree = false
    phone.postMessage({} satisfies Order)
    await until(() => isFree, 'The app never stops working')
  } while (!isQuiet())
}

async function see(...texts: string[]) {
  for (const text of texts) await until(() => shown.texts.includes(text), `"${text}" is missing`)
  await rest()
}

const hear = (text: string) => until(() => readOut.includes(text), `"${text}" is not read out`)

async function use(name: string, text?: string) {
  await until(() => shown.names.includes(name), `There is no "${name}"`)
  await rest()
  phone.postMessage({ name, text } satisfies Order)
  drawnAt = Date.now()
}

async function press(...names: string[]) {
  for (const name of names) await use(name)
}

/** Goes back until the app's window is gone, as it does when a link has opened it. */
async function leave() {
  while (shown.texts.length > 0) {
    phone.postMessage({ isBack: true } satisfies Order)
    drawnAt = Date.now()
    await rest()
  }
}

try {
  await see('Silk Dress')
  await press('Open Product - Silk Dress', 'Add to Bag', 'M', 'Add to Bag', 'Go to Bag')
  await see('Red / M', 'Subtotal', '$87.50')

  await press('Account', 'Sign In', 'Join Now')
  await see('Become a Member')
  await press('Sign In')
  await use('Email', 'ana@shop.test')
  await use('Password', 'Passw0rd2')
  await press('Sign In')
  await hear('Incorrect email or password')
  await use('Password', 'Passw0rd1')
  await press('Sign In')
  await see('Hi Ana', 'You have 500 points')
  await press('Open Order Details - 986')
  await see('Order # 986')
  await press('Account', 'Sign Out')
  await see('Create Account')

  for (const [order, text] of [
    [{ link: 'corvane://account/join' }, 'Become a Member'],
    [{ link: 'corvane://shop/featured-deals' }, 'All Deals'],
    [{ message: 'corvane://account/join' }, 'Become a Member'],
  ] satisfies [Order, string][]) {
    await leave()
    phone.postMessage(order)
    await see(text)
  }
  console.log('The Android script starts, shops and rests')
  process.exit()
} catch (error) {
  console.error(`✗ ${(error as Error).message}`)
  process.exit(1)
}
