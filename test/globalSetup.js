const { fork } = require('node:child_process')
const { once } = require('node:events')
const { join } = require('node:path')

/** Starts a sandbox for each worker, on free ports, so that several runs can go on side by side. */
module.exports = async ({ maxWorkers }) => {
  const server = fork(join(__dirname, 'sandboxes.ts'), [String(maxWorkers)], {
    execArgv: ['--disable-warning=MODULE_TYPELESS_PACKAGE_JSON'],
  })
  const [ports] = await Promise.race([
    once(server, 'message'),
    once(server, 'exit').then(() => {
      throw new Error('The sandbox server for the tests did not start')
    }),
  ])
  // Workers are started with the environment of this process.
  process.env.SANDBOX_PORTS = ports.join()
  globalThis.stopSandboxes = () => server.kill()
}
