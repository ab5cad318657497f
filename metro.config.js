const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

// A module runs when it is first used, not when the app starts.
config.transformer.getTransformOptions = async () => ({ transform: { inlineRequires: true } })

// What the app never loads need not be watched.
const apart = ['sandbox', 'e2e', 'dist', 'art'].map((folder) => new RegExp(`^${__dirname}/${folder}/`))
config.resolver.blockList = [config.resolver.blockList, ...apart].flat().filter(Boolean)

module.exports = config
