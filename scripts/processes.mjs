// How the commands start others. Whatever ends this process ends those too.
import { spawn } from 'node:child_process'
import { constants } from 'node:os'
import { delimiter, join } from 'node:path'
import { fileURLToPath } from 'node:url'

export const kRoot = fileURLToPath(new URL('..', import.meta.url))

const env = {
  ...process.env,
  PATH: join(kRoot, 'node_modules/.bin') + delimiter + process.env.PATH,
  // Files that Node runs without a build are plain modules; it need not say so each time.
  NODE_OPTIONS: `${process.env.NODE_OPTIONS ?? ''} --disable-warning=MODULE_TYPELESS_PACKAGE_JSON`.trim(),
  EXPO_NO_TELEMETRY: '1',
}

/** The shell gives way to the command, or ending a server would end the shell alone. */
const kInPlace = process.platform === 'win32' ? '' : 'exec '

const running = new Set()
process.on('exit', () => {
  for (const child of running) child.kill()
})
for (const signal of ['SIGHUP', 'SIGINT', 'SIGTERM']) {
  process.on(signal, () => process.exit(128 + constants.signals[signal]))
}

// npm hands on some signals, but a shell between it and its command keeps them to itself: hence the `exec` in
// package.json (Windows has none, and runs the second half of that line). Any other ends npm alone, and its command gets
// a new parent.
const parent = process.ppid
if (process.env.npm_lifecycle_event) {
  setInterval(() => process.ppid !== parent && process.exit(1), 500).unref()
}

export function startProcess(command, more = {}, stdio = 'inherit') {
  const child = spawn(kInPlace + command, {
    cwd: kRoot,
    shell: true,
    stdio,
    env: { ...env, ...more },
  })
  running.add(child)
  child.on('exit', () => running.delete(child))
  return child
}

export const run = (command, more) =>
  new Promise((resolve, reject) => {
    startProcess(command, more).on('exit', (code) =>
      code === 0 ? resolve() : reject(new Error(`"${command}" failed`)),
    )
  })
