export type Cookies = {
  /** Removes one cookie that web pages shown in the app have set for an address. */
  remove(address: string, name: string): Promise<void>
}
