import { startSandbox } from '../sandbox/server.ts'

const running = await Promise.all(
  Array.from({ length: Number(process.argv[2]) }, () => startSandbox({ port: 0 })),
)
process.send!(running.map(({ sandbox }) => sandbox.port))
process.on('disconnect', () => process.exit())
