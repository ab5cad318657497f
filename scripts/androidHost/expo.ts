import { randomUUID } from 'node:crypto'
import { findExpoMethods } from './libraries.ts'
import { type Answer, send } from './network.ts'

/** Nothing happens on this phone that a module would tell of. */
class EventEmitter {
  addListener() {
    return { remove: () => undefined }
  }
  removeListener() {}
  removeAllListeners() {}
  emit() {}
}
class SharedObject extends EventEmitter {
  release() {}
}

class NativeResponse extends SharedObject {
  answer?: Answer
  get status() {
    return this.answer?.status
  }
  get statusText() {
    return this.answer?.statusText
  }
  get url() {
    return this.answer?.url
  }
  get _rawHeaders() {
    return this.answer?.headers
  }
  async startStreaming() {
    return new Uint8Array(this.answer!.body)
  }
  async arrayBuffer() {
    return new Uint8Array(this.answer!.body).buffer
  }
  async text() {
    return this.answer!.body.toString()
  }
}
class NativeRequest extends SharedObject {
  response: NativeResponse
  constructor(response: NativeResponse) {
    super()
    this.response = response
  }
  async start(url: string, { method, headers }: any, body: Uint8Array | null) {
    this.response.answer = await send(method, url, headers, body)
  }
  cancel() {}
}

/** What the app waits for, or looks at. */
function playedModules(manifest: string): Record<string, object> {
  const secrets = new Map<string, string>()
  return {
    ExponentConstants: { manifest },
    ExpoApplication: {
      applicationId: 'com.corvane.app',
      nativeApplicationVersion: '1.22.0',
      androidId: 'host',
    },
    ExpoAsset: { downloadAsync: async (url: string) => url },
    ExpoFetchModule: { NativeRequest, NativeResponse },
    ExpoFontLoader: { getLoadedFonts: () => [] },
    ExpoNetwork: {
      getNetworkStateAsync: async () => ({ isConnected: true, isInternetReachable: true, type: 'WIFI' }),
    },
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key: string) => secrets.get(key) ?? null,
      setValueWithKeyAsync: async (text: string, key: string) => void secrets.set(key, text),
      deleteValueWithKeyAsync: async (key: string) => void secrets.delete(key),
    },
    NativeModulesProxy: { exportedMethods: {} },
  }
}

/** The global by which Expo's modules are reached. */
export function makeExpo(manifest: string) {
  const played = playedModules(manifest)
  const modules: Record<string, object | undefined> = {}
  const make = (name: string) => {
    const methods = findExpoMethods(name)
    return methods && Object.assign(new EventEmitter(), methods, played[name])
  }
  return {
    EventEmitter,
    NativeModule: EventEmitter,
    SharedObject,
    SharedRef: SharedObject,
    modules: new Proxy(modules, {
      get(_, name: string) {
        if (!(name in modules)) modules[name] = make(name)
        return modules[name]
      },
    }),
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    installOnUIRuntime() {},
    uuidv4: randomUUID,
  }
}
