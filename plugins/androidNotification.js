const { copyFileSync, mkdirSync } = require('node:fs')
const { join } = require('node:path')
const { withDangerousMod } = require('expo/config-plugins')

/** The picture of push messages in the status bar, which the system reduces to its white shape. */
module.exports = (config, picture) =>
  withDangerousMod(config, [
    'android',
    (result) => {
      const { projectRoot, platformProjectRoot } = result.modRequest
      const folder = join(platformProjectRoot, 'app/src/main/res/drawable-xxxhdpi')
      mkdirSync(folder, { recursive: true })
      copyFileSync(join(projectRoot, picture), join(folder, 'ic_notification.png'))
      return result
    },
  ])
