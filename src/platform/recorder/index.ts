/**
 * Notes a call that a browser cannot carry out where developers and tests can read it: at the local
 * server that also serves the page. Elsewhere the call has no effect.
 */
export async function recordCall(sdk: string, call: string, ...args: unknown[]): Promise<{ at?: number }> {
  if (globalThis.location?.hostname !== 'localhost') return {}
  const response = await fetch('/__sandbox/records', {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    // What a caller leaves out at the end is no argument.
    body: JSON.stringify({
      sdk,
      call,
      args: args.slice(0, args.findLastIndex((arg) => arg !== undefined) + 1),
    }),
  })
  if (!response.ok) throw new Error(`${sdk}.${call} failed with status ${response.status}`)
  return response.json()
}
