const { mkdirSync, writeFileSync } = require('node:fs')
const { join } = require('node:path')
const { withDangerousMod } = require('expo/config-plugins')

/** Keeps the link service from starting before the script listens, which first tells it whom it may recognize. */
const kSettings = { deferInitForPluginRuntime: true }

module.exports = (config) =>
  withDangerousMod(config, [
    'android',
    (result) => {
      const folder = join(result.modRequest.platformProjectRoot, 'app/src/main/assets')
      mkdirSync(folder, { recursive: true })
      writeFileSync(join(folder, 'branch.json'), JSON.stringify(kSettings))
      return result
    },
  ])
