import { spawn } from 'node:child_process'
import { cpSync, mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'

const folder = mkdtempSync(join(tmpdir(), 'corvane-start-'))
const serverFile = join(folder, 'server.cjs')

beforeAll(() => {
  cpSync('package.json', join(folder, 'package.json'))
  mkdirSync(join(folder, 'scripts'))
  const processes = JSON.stringify(join(__dirname, 'processes.mjs'))
  const command = JSON.stringify(`node ${serverFile}`)
  writeFileSync(join(folder, 'scripts/run.mjs'), `import { run } from ${processes}\nawait run(${command})`)
  writeFileSync(
    serverFile,
    `const server = require('node:http').createServer((_, response) => response.end())
    server.listen(0, '127.0.0.1', () => console.log('port', server.address().port))
    setTimeout(() => process.exit(), 180_000) // else it would outlive a test that fails`,
  )
})
afterAll(() => rmSync(folder, { recursive: true }))

test.each(['SIGTERM', 'SIGINT', 'SIGHUP'] as const)(
  '%s to the process of `npm start` alone ends its server too',
  async (signal) => {
    const npm = spawn('npm', ['start'], { cwd: folder, stdio: ['ignore', 'pipe', 'inherit'] })
    let port: string | undefined
    for await (const text of npm.stdout) {
      port = /port (\d+)/.exec(text)?.[1]
      if (port) break
    }
    const isServed = () =>
      fetch(`http://127.0.0.1:${port}`).then(
        () => true,
        () => false,
      )
    expect(await isServed()).toBe(true)
    npm.kill(signal)
    while (await isServed()) await new Promise((resolve) => setTimeout(resolve, 50))
  },
  60_000,
)
