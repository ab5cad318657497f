const { withAndroidManifest } = require('expo/config-plugins')

const kSchemes = ['https', 'mailto', 'tel', 'sms', 'instagram']
/** Without it the social network's SDK does not find its app, to share with. */
const kSharing = 'com.facebook.katana.provider.PlatformProvider'

const viewerOf = (scheme) => ({
  action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
  data: [{ $: { 'android:scheme': scheme } }],
})

/** From Android 11 on an app sees only those other apps that its manifest asks for. */
module.exports = (config) =>
  withAndroidManifest(config, (result) => {
    result.modResults.manifest.queries = [
      { intent: kSchemes.map(viewerOf), provider: [{ $: { 'android:authorities': kSharing } }] },
    ]
    return result
  })
