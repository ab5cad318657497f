import { translate } from '@/i18n'
import { addressOpener } from '@/platform/addressOpener'
import { showAlert } from '@/platform/alert'
import { hardwareBack } from '@/platform/hardwareBack'
import { reportError } from '@/utils/errors'
import { useComponentDidMount } from '@/utils/hooks'

/** Leaves the shopper nothing but the way to the store: the alert is there again on coming back. */
export function showUpdateAlert(storePage: string) {
  const update = () => {
    showUpdateAlert(storePage)
    hardwareBack.exitApp()
    addressOpener.open(storePage).catch(reportError)
  }
  showAlert(
    translate('versionCheck.title'),
    translate('versionCheck.subtitle'),
    [{ text: translate('versionCheck.update'), onPress: update }],
    { cancelable: false },
  )
}

/** Blocks an app that is too old to be used. */
export function UpdateApp({ storePage }: { storePage: string }) {
  useComponentDidMount(() => showUpdateAlert(storePage))
  return null
}
