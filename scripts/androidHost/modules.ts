import { createRequire } from 'node:module'
import { findMethods, type NativeMethod } from './libraries.ts'
import { send } from './network.ts'
import type { Views } from './views.ts'

type Given = {
  size: { width: number; height: number }
  views: Views
  emit: (event: string, value?: unknown) => void
  fail: (fault: string) => void
  /** What is read out by itself */
  hear: (text: string) => void
  appWindow: { link: string | null; close(): void }
  /** Of pressed messages: what the push service has not handed on yet */
  pressed: { deepLink: string }[]
}
type Module = Record<string, any>

const { performance } = globalThis
const require = createRequire(import.meta.url)
const constants = (values: object) => ({ getConstants: () => values })

/** React Native's own modules, as far as the app uses them. */
function ownModules({ size, views, emit, hear, appWindow }: Given): Record<string, Module> {
  const pixels = { ...size, scale: 1, fontScale: 1 }
  const silent = { addListener() {}, removeListeners() {} }
  const isOff = (answer: (isOn: boolean) => void) => answer(false)
  return {
    PlatformConstants: constants({ Version: 36, Release: '16', Manufacturer: 'Host', Model: 'Host' }),
    DeviceInfo: constants({ Dimensions: { windowPhysicalPixels: pixels, screenPhysicalPixels: pixels } }),
    SourceCode: constants({ scriptURL: 'assets://index.android.bundle' }),
    I18nManager: constants({ isRTL: false }),
    StatusBarManager: { ...constants({ HEIGHT: 24 }), setStyle() {}, setHidden() {} },
    AccessibilityInfo: {
      ...silent,
      isAccessibilityServiceEnabled: isOff,
      isGrayscaleEnabled: isOff,
      isHighTextContrastEnabled: isOff,
      isInvertColorsEnabled: isOff,
      isReduceMotionEnabled: isOff,
      isTouchExplorationEnabled: isOff,
      announceForAccessibility: hear,
      getRecommendedTimeoutMillis: (usual: number, answer: (time: number) => void) => answer(usual),
    },
    Appearance: { ...silent, getColorScheme: () => 'light' },
    AppState: { ...silent, ...constants({ initialAppState: 'active' }), getCurrentAppState() {} },
    IntentAndroid: { getInitialURL: async () => appWindow.link },
    DeviceEventManager: { invokeDefaultBackPressHandler: () => appWindow.close() },
    SoundManager: { playTouchSound() {} },
    ImageLoader: {},
    BlobModule: { ...constants({}), addNetworkingHandler() {}, createFromParts() {} },
    NativeAnimatedModule: { queueAndExecuteBatchedOperations() {} },
    NativeReactNativeFeatureFlagsCxx: new Proxy({}, { get: () => () => undefined }), // the script has defaults
    NativePerformanceCxx: { now: () => performance.now(), timeOrigin: () => performance.timeOrigin },
    NativeMicrotasksCxx: { queueMicrotask: (work: () => void) => void Promise.resolve().then(work) },
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (work: (deadline: object) => void) =>
        setTimeout(() => work({ didTimeout: false, timeRemaining: () => 50 })),
      cancelIdleCallback: clearTimeout,
    },
    NativeDOMCxx: { ...views.places, linkRootNode: () => ({}), getParentNode: () => null },
    Networking: {
      async sendRequest(method: string, url: string, id: number, headers: any, { string }: any) {
        try {
          const answer = await send(method, url, headers, string)
          emit('didReceiveNetworkResponse', [id, answer.status, Object.fromEntries(answer.headers), url])
          emit('didReceiveNetworkData', [id, answer.body.toString()])
          emit('didCompleteNetworkResponse', [id, null])
        } catch (error) {
          emit('didCompleteNetworkResponse', [id, String(error), false])
        }
      },
      clearCookies: (answer: (hadCookies: boolean) => void) => answer(false),
    },
  }
}

/** What other libraries do that the app waits for. */
function libraryModules({ size, pressed }: Given): Record<string, Module> {
  const stored = new Map<string, string>()
  const initialWindowMetrics = {
    insets: { top: 24, right: 0, bottom: 48, left: 0 },
    frame: { x: 0, y: 0, ...size },
  }
  const installing = (library: string, version: string, proxy: string) => ({
    installTurboModule() {
      const answer = (value: unknown) => ({ value })
      const own = new Proxy(
        {},
        { get: (_, name) => (name === 'getStaticFeatureFlag' ? () => false : answer) },
      )
      Object.assign(globalThis, { [version]: require(`${library}/package.json`).version, [proxy]: own })
      return true
    },
  })
  return {
    RNCAsyncStorage: {
      multiGet: (keys: string[], answer: any) =>
        answer(
          null,
          keys.map((key) => [key, stored.get(key) ?? null]),
        ),
      multiSet(pairs: [string, string][], answer: any) {
        for (const [key, text] of pairs) stored.set(key, text)
        answer(null)
      },
      multiRemove(keys: string[], answer: any) {
        for (const key of keys) stored.delete(key)
        answer(null)
      },
    },
    RNAirship: {
      takePendingEvents: async (type: string) => (type === 'com.airship.deep_link' ? pressed.splice(0) : []),
    },
    RNCSafeAreaContext: constants({ initialWindowMetrics }),
    RNGestureHandlerModule: { installUIRuntimeBindings: () => true },
    // What moves on the screen runs outside of the script that is looked at here.
    WorkletsModule: installing('react-native-worklets', '_WORKLETS_VERSION_CPP', '__workletsModuleProxy'),
    ReanimatedModule: installing(
      'react-native-reanimated',
      '_REANIMATED_VERSION_CPP',
      '__reanimatedModuleProxy',
    ),
  }
}

const kTakesNoNull = /^(int|double|float|boolean|Int|Double|Float|Boolean)$/

/** The bridge takes exactly the declared number of values. */
function faultOf(values: unknown[], { takes }: NativeMethod) {
  if (values.length !== takes.length) return `takes ${takes.length} values, not ${values.length}`
  const missing = values.findIndex((value, index) => value == null && kTakesNoNull.test(takes[index]!))
  return missing < 0 ? undefined : `takes no null as its value ${missing + 1}`
}

/** React Native asks each module for these, whether it has them or not. */
const kOfEvents = ['addListener', 'removeListeners']

const libraryModule = (
  name: string,
  methods: Record<string, NativeMethod>,
  own: Module,
  fail: Given['fail'],
): Module =>
  new Proxy(own, {
    get: (_, key: string) =>
      function call(...values: unknown[]) {
        const method = methods[key]
        const isKnown = method || own[key] || kOfEvents.includes(key)
        const fault = isKnown ? method && faultOf(values, method) : 'is in no linked library'
        if (fault) {
          fail(`${name}.${key} ${fault}`)
          throw new TypeError(`${name}.${key} ${fault}`)
        }
        if (own[key]) return own[key](...values)
        return method?.isAsync ? Promise.resolve({}) : {}
      },
  })

/** The native modules by their names; null for those that the phone lacks. */
export function makeModules(given: Given) {
  const modules: Record<string, Module | null> = ownModules(given)
  const played = libraryModules(given)
  const make = (name: string) => {
    const methods = findMethods(name)
    if (!methods && !played[name]) return null
    return libraryModule(name, methods ?? {}, played[name] ?? {}, given.fail)
  }
  return new Proxy(modules, {
    get(_, name: string) {
      if (!(name in modules)) modules[name] = make(name)
      return modules[name]
    },
  })
}
