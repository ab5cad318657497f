/** The package ships its source, which does not pass the type check. These are the parts in use. */
export default class OTPublishersNativeSDK {
  static startSDK(
    storageLocation: string,
    domainIdentifier: string,
    languageCode: string,
    parameters: Record<string, string>,
    autoShowBanner: boolean,
  ): Promise<{ responseString?: string }>
  static setBroadcastAllowedValues(categories: string[]): void
  static getConsentStatusForCategory(categoryId: string): Promise<number>
  static listenForConsentChanges(
    category: string,
    callback: (category: string, consent: number) => void,
  ): { remove(): void }
  static showPreferenceCenterUI(parameters: Record<string, string>): void
  static showConsentUI(permission: OTDevicePermission): Promise<void>
  /** "n/a" on Android */
  static getATTStatus(): Promise<'authorized' | 'denied' | 'notDetermined' | 'restricted' | 'n/a'>
}

export enum OTDevicePermission {
  IDFA = 0,
}
