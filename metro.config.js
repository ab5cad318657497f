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

// Any page may load a script, and then read what it has set: what is bundled here is for the server's own pages.
const kOwn = ['same-origin', 'none', undefined]
config.server.enhanceMiddleware = (answer) => (request, response, next) => {
  const { 'sec-fetch-dest': use, 'sec-fetch-site': site } = request.headers
  if (use === 'script' && !kOwn.includes(site)) response.writeHead(403).end()
  else answer(request, response, next)
}

module.exports = config
