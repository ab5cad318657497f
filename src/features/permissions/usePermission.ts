import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useAppActivateEvent } from '@/utils/hooks'
import { type PermissionAdapter, type PermissionResult, RESULTS } from '@/utils/permissions'

/** Gives the new status, or nothing when the present one stands. */
export type PermissionRequest = (
  status: PermissionResult,
  adapter: PermissionAdapter,
) => Promise<PermissionResult | undefined>

const askWhenDenied: PermissionRequest = async (status, adapter) =>
  status === RESULTS.DENIED ? adapter.request() : undefined

/** The status of a permission, kept up to date, and the function that asks for the permission. */
export function usePermission(adapter: PermissionAdapter, ask: PermissionRequest = askWhenDenied) {
  const [status, setStatus] = useState<PermissionResult>(RESULTS.LOADING)
  const running = useRef<Promise<PermissionResult>>(undefined)

  const check = useEffectEvent(async () => {
    const found = await adapter.check()
    // The system's question also makes the app active again: the answer will set the status.
    if (!running.current) setStatus(found)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: another permission has to be read anew
  useEffect(() => {
    check()
  }, [adapter.key])
  useAppActivateEvent(() => check())

  const run = async () => {
    setStatus(RESULTS.LOADING)
    const fresh = await adapter.check()
    const result = (await ask(fresh, adapter)) ?? fresh
    setStatus(result)
    running.current = undefined
    return result
  }
  const request = () => {
    running.current ??= run()
    return running.current
  }
  return [status, request] as const
}
