import type { NetworkState } from 'expo-network'
import { connection } from './connection'

const network = jest.requireMock<typeof import('expo-network')>('expo-network')
const [online, offline] = [{ isConnected: true }, { isConnected: false }]

// Once the app listens, Android tells of the connection that there is, and of nothing when there is none.
test.each([
  { start: online, events: [online], heard: [] },
  { start: online, events: [online, offline, offline, online], heard: [false, true] },
  { start: offline, events: [online], heard: [true] },
  { start: offline, events: [online, online, offline], heard: [true, false] },
])('after a start with $start, $events are the changes $heard', async ({ start, events, heard }) => {
  let tell = (_state: NetworkState) => {}
  jest.spyOn(network, 'getNetworkStateAsync').mockResolvedValue(start)
  jest.spyOn(network, 'addNetworkStateListener').mockImplementation((listener) => {
    tell = listener
    return { remove() {} }
  })
  const changes: boolean[] = []
  connection.onChange((isConnected) => changes.push(isConnected))
  for (const event of events) tell(event)
  await new Promise((resolve) => setTimeout(resolve, 0))
  expect(changes).toEqual(heard)
})
