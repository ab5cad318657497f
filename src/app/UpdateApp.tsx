import { translate } from '@/i18n'
import { addressOpener } from '@/platform/addressOpener'
import { showAlert } from '@/platform/alert'
import { appStore } from '@/platform/appStore'
import { hardwareBack } from '@/platform/hardwareBack'
import { delay } from '@/utils/async'
import { reportError } from '@/utils/errors'
import { useComponentDidMount } from '@/utils/hooks'

/** Milliseconds before the store is asked again */
const kRetryAfter = 3000

/** Leaves the shopper nothing but the way to the store: the alert is there again on coming back. */
export function showUpdateAlert(url: string) {
  const update = () => {
    showUpdateAlert(url)
    hardwareBack.exitApp()
    addressOpener.open(url).catch(reportError)
  }
  showAlert(
    translate('versionCheck.title'),
    translate('versionCheck.subtitle'),
    [{ text: translate('versionCheck.update'), onPress: update }],
    { cancelable: false },
  )
}

async function findStorePage(): Promise<string> {
  const answer = await appStore.lookUp().catch(() => undefined)
  if (answer?.url) return answer.url
  await delay(kRetryAfter)
  return findStorePage()
}

/** Blocks an app that is too old to be used. */
export function UpdateApp() {
  useComponentDidMount(() => {
    findStorePage().then(showUpdateAlert)
  })
  return null
}
