const { TestEnvironment } = require('jest-expo/src/preset/nativeEnvironment')

const kNetwork = [
  'fetch',
  'Headers',
  'Request',
  'Response',
  'AbortController',
  'AbortSignal',
  'Blob',
  'FormData',
  'URL',
  'URLSearchParams',
]

/** Keeps Node's own network functions, which React Native's test setup replaces with empty ones. */
module.exports = class extends TestEnvironment {
  constructor(config, context) {
    super(config, context)
    this.global.nodeNetwork = Object.fromEntries(kNetwork.map((name) => [name, globalThis[name]]))
  }
}
