const { readFileSync } = require('node:fs')
const { relative } = require('node:path')

// Gives tests a picture's real size, which a PNG keeps at fixed places.
module.exports = {
  process(_source, file, { config }) {
    const png = readFileSync(file)
    const picture = {
      uri: relative(config.rootDir, file),
      width: png.readUInt32BE(16),
      height: png.readUInt32BE(20),
      scale: 1,
    }
    return { code: `module.exports = ${JSON.stringify(picture)}` }
  },
  getCacheKey: (_source, file) => file + readFileSync(file).length,
}
