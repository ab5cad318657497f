import { parseArgs } from 'node:util'
import { readKeys } from '../src/config/readKeys.js'
import { preparePictures } from './images/prepare.ts'
import { startSandbox } from './server.ts'

const { values } = parseArgs({
  options: { web: { type: 'string' }, 'pass-on': { type: 'string' }, config: { type: 'string' } },
})

function ownKeys(file: string) {
  try {
    return readKeys(file)
  } catch (error) {
    console.error((error as Error).message)
    process.exit(1)
  }
}

const { sandbox } = await startSandbox({
  port: Number(process.env.PORT ?? 8080),
  webRoot: values.web,
  passOn: values['pass-on'],
  config: values.config === undefined ? undefined : ownKeys(values.config),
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
