export type ConsentSettings = {
  /** The host from which the service loads its configuration. */
  storageLocation: string
  domainIdentifier: string
  language: string
  parameters: { countryCode: string; regionCode: string }
}

export type ConsentService = {
  start(settings: ConsentSettings): Promise<void>
  /** 1 when the shopper has agreed to that category. */
  getStatus(category: string): Promise<number>
  /** Calls the listener with each new status of that category. */
  onChange(category: string, listener: (status: number) => void): void
  /** Opens the service's own page on which the shopper chooses. */
  showPreferences(): void
}
