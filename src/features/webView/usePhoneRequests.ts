import { offerSettings } from '@/features/permissions/permissionHooks'
import { translate } from '@/i18n'
import { useIsInView } from '@/navigation/focus'
import { showAlert } from '@/platform/alert'
import type { PageFile, WebPageProps } from '@/platform/webPage'
import { reportError } from '@/utils/errors'

async function save(file: PageFile) {
  try {
    if (await file.save()) showAlert(file.name, translate('alerts.saveFile.saved'))
    else await offerSettings('alerts.storagePermission.title', 'alerts.storagePermission.message')
  } catch (error) {
    reportError(error)
    showAlert(file.name, translate('alerts.saveFile.failed'))
  }
}

/** What a web page wants of the phone: the shopper is asked, and told what became of it. */
export function usePhoneRequests(): Pick<WebPageProps, 'onFile' | 'onCameraRefused'> {
  const isInView = useIsInView()
  return {
    onFile(file) {
      if (!isInView()) return
      showAlert(translate('alerts.saveFile.title'), file.name, [
        { text: translate('common.cancel'), style: 'cancel' },
        { text: translate('common.save'), onPress: () => save(file) },
      ])
    },
    onCameraRefused() {
      if (isInView()) offerSettings('alerts.cameraPermission.title', 'alerts.cameraPermission.message')
    },
  }
}
