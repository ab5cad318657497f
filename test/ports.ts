/** The port of this Jest worker's own sandbox. */
export function sandboxPort(): number {
  const ports = process.env.SANDBOX_PORTS?.split(',') ?? []
  return Number(ports[Number(process.env.JEST_WORKER_ID ?? 1) - 1])
}
