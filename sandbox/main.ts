import { readFileSync } from 'node:fs'
import { parseArgs } from 'node:util'
import { preparePictures } from './images/prepare.ts'
import { startSandbox } from './server.ts'

const { values } = parseArgs({
  options: { web: { type: 'string' }, 'pass-on': { type: 'string' }, config: { type: 'string' } },
})

const { sandbox } = await startSandbox({
  port: Number(process.env.PORT ?? 8080),
  webRoot: values.web,
  passOn: values['pass-on'],
  config: values.config ? JSON.parse(readFileSync(values.config, 'utf8')) : undefined,
}).catch((error: NodeJS.ErrnoException) => {
  const reason =
    error.code === 'EADDRINUSE'
      ? `Port ${process.env.PORT ?? 8080} is taken. PORT chooses another one, 0 any free one.`
      : error
  console.error(reason)
  process.exit(1)
})
console.log(`Corvane runs at ${sandbox.origin}`)
// Without them a picture is drawn when it is asked for.
preparePictures(sandbox).catch((error) => console.error(error))
