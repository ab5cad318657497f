export const kFirstTestPort = 8300

/** The port of this Jest worker's own sandbox. */
export const sandboxPort = () => kFirstTestPort + Number(process.env.JEST_WORKER_ID ?? 1)
