export type Cookies = {
  /** Ends all that web pages shown in the app remember of a shopper. */
  clear(): Promise<void>
}
