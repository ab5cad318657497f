const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

// A module runs when it is first used, not when the app starts.
config.transformer.getTransformOptions = async () => ({ transform: { inlineRequires: true } })

// What the app never loads need not be watched.
const root = __dirname.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&')
const apart = ['sandbox', 'e2e', 'dist', 'art'].map((folder) => new RegExp(`^${root}/${folder}/`))
config.resolver.blockList = [config.resolver.blockList, ...apart].flat().filter(Boolean)

// react-native-screens freezes covered screens with a package that never rests: it gets ours instead.
const freeze = { type: 'sourceFile', filePath: `${__dirname}/src/platform/screenLayers/Freeze.tsx` }
config.resolver.resolveRequest = (context, name, platform) =>
  name === 'react-freeze' ? freeze : context.resolveRequest(context, name, platform)

module.exports = config
