// The phone: it gives the app's script what Android does, in a thread of its own.
import { readFileSync } from 'node:fs'
import { runInNewContext, runInThisContext } from 'node:vm'
import { parentPort, workerData } from 'node:worker_threads'
import { kMissingInHermes } from '../../test/hermes.ts'
import { makeExpo } from './expo.ts'
import { isViewKnown } from './libraries.ts'
import { makeModules } from './modules.ts'
import { makeViews, type Shown } from './views.ts'

export type Message = { fault?: string; drawn?: Shown; heard?: string; isFree?: true }
/**
 * Types the text into the field of that name; without a text it presses what has the name. Presses the phone's back
 * button, or opens the app by a link or by a push message with one. Without any of these it answers when it is free.
 */
export type Order = { name?: string; text?: string; isBack?: true; link?: string; message?: string }

const { atob, btoa, clearTimeout, performance, setImmediate, setInterval, setTimeout } = globalThis
const { TextDecoder, TextEncoder } = globalThis

const tell = (message: Message) => parentPort!.postMessage(message)
const fail = (fault: any) => tell({ fault: String(fault?.stack ?? fault) })
process.on('uncaughtException', fail)

const size = { width: 412, height: 915 }
const views = makeViews(
  size,
  (name) => isViewKnown(name) || fail(`No linked library draws ${name}`),
  (drawn) => tell({ drawn }),
)

type Task = { work?: (isLate: boolean) => unknown }

/** React's work runs in the order in which it comes, not by urgency. */
const scheduler = {
  unstable_scheduleCallback(_priority: number, work: Task['work']) {
    const task: Task = { work }
    const run = () => {
      const more = task.work?.(false)
      task.work = typeof more === 'function' ? (more as Task['work']) : undefined
      if (task.work) setImmediate(run)
    }
    setImmediate(run)
    return task
  },
  unstable_cancelCallback(task: Task) {
    task.work = undefined
  },
  unstable_shouldYield: () => false,
  unstable_requestPaint() {},
  unstable_now: () => performance.now(),
  unstable_getCurrentPriorityLevel: () => 3,
  unstable_ImmediatePriority: 1,
  unstable_UserBlockingPriority: 2,
  unstable_NormalPriority: 3,
  unstable_LowPriority: 4,
  unstable_IdlePriority: 5,
}

const callable: Record<string, () => any> = {}
const emit = (event: string, value?: unknown) => callable.RCTDeviceEventEmitter!().emit(event, value)

/** The back button ends the app's window, not its script. */
const appWindow = {
  tag: 0,
  link: null as string | null,
  open(link: string | null) {
    this.link = link
    this.tag += 1
    global.RN$AppRegistry.runApplication('main', { rootTag: this.tag, initialProps: {}, fabric: true }, 1)
  },
  close() {
    global.RN$stopSurface(this.tag)
  },
}

const pressed: { deepLink: string }[] = []

const ofPhone = {
  atob,
  btoa,
  TextDecoder,
  TextEncoder,
  // A phone's timers are numbers.
  setTimeout: (...timer: Parameters<typeof setTimeout>) => Number(setTimeout(...timer)),
  setInterval: (...timer: Parameters<typeof setInterval>) => Number(setInterval(...timer)),
  requestAnimationFrame: (draw: (time: number) => void) =>
    Number(setTimeout(() => draw(performance.now()), 16)),
  clearTimeout,
  clearInterval: clearTimeout,
  cancelAnimationFrame: clearTimeout,
  expo: makeExpo(workerData.manifest),
  HermesInternal: {
    hasPromise: () => true,
    enablePromiseRejectionTracker() {},
    getRuntimeProperties: () => ({}),
  },
  nativeFabricUIManager: views.manager,
  nativeLoggingHook: (text: string, level: number) => level < 3 || fail(text),
  nativeModuleProxy: makeModules({
    size,
    views,
    emit,
    fail,
    hear: (heard) => tell({ heard }),
    appWindow,
    pressed,
  }),
  nativePerformanceNow: () => performance.now(),
  nativeRuntimeScheduler: scheduler,
  RN$Bridgeless: true,
  RN$isRuntimeReady: () => true,
  RN$registerCallableModule: (name: string, make: () => any) => {
    callable[name] = make
  },
  RN$handleException: (error: unknown) => {
    fail(error)
    return true
  },
}

// Its script engine knows the language, and nothing of Node.
const global = globalThis as Record<string, any>
const ofLanguage: string[] = runInNewContext('Object.getOwnPropertyNames(globalThis)')
for (const name of Object.getOwnPropertyNames(global)) if (!ofLanguage.includes(name)) delete global[name]
for (const path of kMissingInHermes) runInThisContext(`delete ${path}`)
Object.assign(global, ofPhone)

parentPort!.on('message', ({ name, text, isBack, link, message }: Order) => {
  if (isBack) emit('hardwareBackPress', {})
  else if (link) appWindow.open(link)
  else if (message) {
    pressed.push({ deepLink: message })
    emit('com.airship.pending_events')
    appWindow.open(null)
  } else if (name === undefined) setImmediate(() => tell({ isFree: true }))
  else if (text === undefined) views.press(name)
  else views.type(name, text)
})
runInThisContext(readFileSync(workerData.script, 'utf8'), { filename: workerData.script })
appWindow.open(null)
