import { Platform } from 'react-native'
import { Settings, ShareDialog } from 'react-native-fbsdk-next'
import type { SocialService } from './types'

const linkContent = (contentUrl: string) => ({ contentType: 'link' as const, contentUrl })

export const social: SocialService = {
  async initialize({ appId, appSecret, appDisplayName }) {
    Settings.setAppID(appId)
    Settings.setClientToken(appSecret)
    Settings.setAppName(appDisplayName)
    Settings.initializeSDK()
  },
  async setAdvertiserTracking(allowed) {
    if (Platform.OS === 'ios') await Settings.setAdvertiserTrackingEnabled(allowed)
    else {
      Settings.setAutoLogAppEventsEnabled(allowed)
      Settings.setAdvertiserIDCollectionEnabled(allowed)
    }
  },
  canShareLink: (url) => ShareDialog.canShow(linkContent(url)),
  async shareLink(url) {
    await ShareDialog.show(linkContent(url))
  },
}
