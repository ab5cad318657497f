import { DeviceEventEmitter, NativeModules } from 'react-native'

/** The library's native half: it keeps each event until the script's half comes for it, and then forgets it. */
const pending: Record<string, object[]> = {}
const tellScript = () => DeviceEventEmitter.emit('com.airship.pending_events')
NativeModules.RNAirship = {
  addListener() {},
  removeListeners() {},
  airshipListenerAdded: tellScript,
  inAppResendPendingEmbeddedEvent() {},
  takePendingEvents: async (type: string) => pending[type]?.splice(0) ?? [],
}
jest.unmock('@ua/react-native-airship')

const { push } = require('./push') as typeof import('./push')
const { EventType } = require('@ua/react-native-airship')

async function pressMessage(deepLink: string) {
  pending[EventType.DeepLink] = [{ deepLink }]
  tellScript()
  await new Promise(setImmediate)
}

test('a pressed message opens its page, also when the app’s window had gone', async () => {
  const opened: string[] = []
  const openWindow = (name: string) => push.onDeepLink((link) => opened.push(`${name}: ${link}`))
  await pressMessage('corvane://shop') // starts the app
  const closeWindow = openWindow('first')
  await new Promise(setImmediate)
  await pressMessage('corvane://bag')
  closeWindow()
  await pressMessage('corvane://product/101')
  openWindow('second')
  await pressMessage('corvane://account')
  expect(opened).toEqual([
    'first: corvane://shop',
    'first: corvane://bag',
    'second: corvane://product/101',
    'second: corvane://account',
  ])
})
