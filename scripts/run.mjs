// The project's commands. Needs nothing but Node 20 and npm: installs what is missing, then runs
// everything with the project's own Node.
import { execFileSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import { existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { createInterface } from 'node:readline'
import { setTimeout as wait } from 'node:timers/promises'
import { readKeys } from '../src/config/readKeys.js'
import { kRoot, run, startProcess } from './processes.mjs'

const kOwnConfig = join(kRoot, 'corvane.config.json')

const say = (text) => console.log(`\n▸ ${text}`)

const hashOf = (text) => createHash('sha256').update(text).digest('hex')

const kMarks = join(kRoot, '.cache/made')

/** Does a step again only when what it depends on has changed since it last succeeded. */
async function whenChanged(step, state, result, work) {
  const file = join(kMarks, step)
  if (existsSync(join(kRoot, result)) && existsSync(file) && readFileSync(file, 'utf8') === state) return
  await work()
  mkdirSync(kMarks, { recursive: true })
  writeFileSync(file, state)
}

/** Names, sizes and times of all files below the given places. */
function stateOf(...places) {
  const list = (path) => {
    if (!existsSync(path)) return []
    const { size, mtimeMs } = statSync(path)
    if (!statSync(path).isDirectory()) return [`${path} ${size} ${mtimeMs}`]
    return readdirSync(path)
      .filter((name) => name !== 'generated')
      .flatMap((name) => list(join(path, name)))
  }
  return hashOf(places.flatMap((place) => list(join(kRoot, place))).join('\n'))
}

function install() {
  const state = ['package-lock.json', 'scripts/patchPackages.mjs'].map((file) =>
    readFileSync(join(kRoot, file)),
  )
  return whenChanged('install', hashOf(state.join()), 'node_modules', async () => {
    say('Installing packages (a minute or two)')
    // Still with the machine's own Node, which may be too old for our options.
    await run('npm ci --no-audit --no-fund --loglevel=error', {
      NODE_OPTIONS: process.env.NODE_OPTIONS ?? '',
    })
  })
}

async function generate() {
  const documents = [
    'codegen.ts',
    'sandbox/schema',
    'src/services/shopify/sdk',
    'src/services/dato/sdk',
    'src/services/nosto/sdk',
  ]
  await whenChanged(
    'documents',
    stateOf('package-lock.json', ...documents),
    'src/services/dato/sdk/generated',
    () => {
      say('Typing the GraphQL documents')
      return run('graphql-codegen --config codegen.ts')
    },
  )
  await whenChanged('pictures', stateOf('package-lock.json', 'art', 'scripts/pictures.ts'), 'assets', () => {
    say('Drawing the pictures')
    return run('node scripts/pictures.ts')
  })
  await whenChanged(
    'fonts',
    stateOf('package-lock.json', 'src/platform/fonts', 'scripts/fonts.ts'),
    'assets/fonts',
    () => {
      say('Cutting the fonts for the browser')
      return run('node scripts/fonts.ts')
    },
  )
}

const kAppFiles = [
  'src',
  'index.ts',
  'public',
  'art',
  'package.json',
  'package-lock.json',
  'app.config.js',
  'babel.config.js',
  'metro.config.js',
]

/** The browser gets its keys from the server. Within the script, any page could read them. */
const kKeyless = { CORVANE_CONFIG: 'corvane.config.example.json' }

const exportFor = (platform, options = '') =>
  whenChanged(platform, stateOf(...kAppFiles), `dist/${platform}`, async () => {
    say(`Building the app for ${platform}`)
    await run(`expo export --platform ${platform} --output-dir dist/${platform} ${options}`, {
      CI: '1',
      ...kKeyless,
    })
  })

/** Waits for all, so that each failure is told and nothing is left running. */
async function together(...works) {
  const outcomes = await Promise.allSettled(works)
  const failed = outcomes.find(({ status }) => status === 'rejected')
  if (failed) throw failed.reason
}

const drawAhead = () =>
  whenChanged('editors', stateOf('art', 'sandbox/images', 'sandbox/cms'), '.cache/pictures', () => {
    say("Drawing the sandbox's pictures")
    return run('node sandbox/drawAhead.ts')
  })

const server = (options) =>
  `node sandbox/main.ts ${options}${existsSync(kOwnConfig) ? ' --config corvane.config.json' : ''}`

function adb(...options) {
  try {
    return execFileSync(join(process.env.ANDROID_HOME, 'platform-tools/adb'), options, { encoding: 'utf8' })
  } catch {
    throw new Error('Connect one phone or start one emulator first')
  }
}

/** Starts a server for this machine alone, which the phone finds as its own localhost. Ends when the server does. */
function serveToPhone(port, command, settings) {
  adb('reverse', `tcp:${port}`, `tcp:${port}`)
  return new Promise((resolve) => startProcess(command, settings).on('exit', resolve))
}

/** Gives what points a build at the sandbox. */
async function serveSandboxToPhone() {
  const port = Number(process.env.PORT) || 8080
  say(`No corvane.config.json: the app will use the sandbox on port ${port}`)
  const file = '.cache/sandbox.config.json'
  await run(`node sandbox/writeConfig.ts ${port} ${file}`)
  serveToPhone(port, 'node sandbox/main.ts', { PORT: String(port) })
  return { CORVANE_CONFIG: file }
}

/** Gives script and pictures to the app. */
function serveScriptToPhone(settings) {
  // An emulator has a name of its own for this machine, which the server accepts only when it is told of a proxy.
  const proxy = adb('get-serialno').startsWith('emulator') && {
    EXPO_PACKAGER_PROXY_URL: 'http://localhost:8081',
  }
  return serveToPhone(8081, 'expo start --localhost --port 8081', {
    ...settings,
    ...proxy,
    EXPO_OFFLINE: '1',
  })
}

const tasks = {
  async gen() {
    await generate()
  },

  async start() {
    await generate()
    await Promise.all([exportFor('web'), drawAhead()])
    await run(server('--web dist/web'))
  },

  async dev() {
    await generate()
    say('Starting the development server')
    const bundler = startProcess(
      'expo start --web --port 8081 --localhost',
      // With CI set, nothing would be watched.
      { ...kKeyless, CI: undefined, BROWSER: 'none', EXPO_OFFLINE: '1' },
      ['ignore', 'pipe', 'inherit'], // in a terminal it would show a QR code and keys to press
    )
    createInterface(bundler.stdout).on('line', (line) => {
      if (!line.startsWith('Waiting on')) console.log(line) // at its own address no page starts
    })
    bundler.on('close', () => process.exit(1)) // another program may have its port
    while (!(await fetch('http://localhost:8081/status').catch(() => false))) await wait(200)
    await run(server('--pass-on http://localhost:8081'))
  },

  async test() {
    await generate()
    say('Format, lint, types and both builds')
    await together(
      run('biome ci --error-on-warnings .'),
      run('tsc --noEmit'),
      run('tsc -p tsconfig.web.json --noEmit'),
      exportFor('web'),
      exportFor('android', '--no-bytecode --no-minify'),
      drawAhead(),
    )
    say('Unit tests')
    await run('jest')
    say('Browser tests, and the Android script on a phone that is played')
    await together(run('playwright test'), run('node scripts/androidHost/main.ts dist/android', kKeyless))
  },

  async bench() {
    await generate()
    await Promise.all([exportFor('web'), drawAhead()])
    await run(`node scripts/bench/main.ts ${process.argv.slice(3).join(' ')}`)
  },

  async android() {
    if (!process.env.ANDROID_HOME) {
      throw new Error('Needs the Android SDK: install it and set ANDROID_HOME to its folder')
    }
    await generate()
    const hasKeys = process.env.CORVANE_CONFIG || existsSync(kOwnConfig)
    const settings = hasKeys ? {} : await serveSandboxToPhone()
    say('Building and starting the app on the phone or emulator')
    // Always anew: the keys are written into the native project.
    await run('expo prebuild --platform android --no-install', settings)
    const bundler = serveScriptToPhone(settings)
    // Its own server would show the source and the packed keys to the whole network.
    await run('expo run:android --no-bundler', settings)
    await bundler
    process.exit()
  },
}

const task = tasks[process.argv[2]]
if (!task) {
  console.error(`Usage: npm run ${Object.keys(tasks).join(' | ')}`)
  process.exit(2)
}
try {
  const usesOwnKeys = ['start', 'dev', 'android'].includes(process.argv[2]) && existsSync(kOwnConfig)
  if (usesOwnKeys) readKeys(kOwnConfig) // tells of mistakes before anything is built
  await install()
  await task()
} catch (error) {
  console.error(`\n✗ ${error.message}`)
  process.exit(1)
}
