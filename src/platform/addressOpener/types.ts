export type AddressOpener = {
  /** Whether some app on the device takes this address. */
  canOpen(address: string): Promise<boolean>
  /** Opens an address outside the app: a page, a mail, a phone call, a store. Rejects when nothing takes it. */
  open(address: string): Promise<void>
}

const kScriptOrFile = /^\s*(javascript|data|file|blob|content|intent|vbscript):/i

/** Addresses come from content and messages too: none of them may run code or read a file. */
export const isSafeAddress = (address: string) => !kScriptOrFile.test(address)

export function assertSafeAddress(address: string) {
  if (!isSafeAddress(address)) throw new Error('This kind of address is never opened')
}
