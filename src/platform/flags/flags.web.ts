import { recordCall } from '../recorder'
import { onEvent, readState } from '../recorder/live'
import type { CreateFlagClient } from './types'

export const createFlagClient: CreateFlagClient = () => {
  const listeners = new Set<() => void>()
  let flags: Record<string, boolean> = {}
  let disconnect: (() => void) | undefined

  const update = (next: Record<string, boolean>) => {
    flags = next
    for (const listener of listeners) listener()
  }

  return {
    async identify(context) {
      disconnect ??= onEvent('flags', update)
      const [state] = await Promise.all([readState(), recordCall('flags', 'identify', context)])
      update(state.flags)
    },
    isOn: (key, fallback) => flags[key] ?? fallback,
    onChange(listener) {
      listeners.add(listener)
      return () => listeners.delete(listener)
    },
    async track(event, data, value) {
      await recordCall('flags', 'track', event, data, value)
    },
    async close() {
      disconnect?.()
      disconnect = undefined
    },
  }
}
