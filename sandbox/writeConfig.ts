// Writes the sandbox's table of keys for a build that runs on a phone: writeConfig.ts PORT FILE
import { writeFileSync } from 'node:fs'
import { sandboxConfig } from './config.ts'

const [port, file] = process.argv.slice(2)
writeFileSync(file!, JSON.stringify(sandboxConfig(Number(port))))
