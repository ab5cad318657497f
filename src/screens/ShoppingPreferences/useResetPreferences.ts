import { useState } from 'react'
import { translate } from '@/i18n'
import { useDidDisappearEvent } from '@/navigation'
import { showAlert } from '@/platform/alert'
import { resetStylePreferences } from '@/store/personalization/personalizationActionFunctions'
import { selectCustomerId } from '@/store/selectors'
import { useAppDispatch, useAppSelector } from '@/store/store'
import { reportError } from '@/utils/errors'

export function useResetPreferences() {
  const dispatch = useAppDispatch()
  const customerId = useAppSelector(selectCustomerId)
  const [hasResetFailed, setHasResetFailed] = useState(false)
  useDidDisappearEvent(() => setHasResetFailed(false))

  const reset = () => {
    if (!customerId) return
    setHasResetFailed(false)
    resetStylePreferences(dispatch, customerId).catch((error) => {
      reportError(error)
      setHasResetFailed(true)
    })
  }

  const askToReset = () =>
    showAlert(
      translate('shoppingPreferences.deleteAlert.title'),
      translate('shoppingPreferences.deleteAlert.message'),
      [
        { text: translate('shoppingPreferences.deleteAlert.reset'), style: 'destructive', onPress: reset },
        { text: translate('shoppingPreferences.deleteAlert.cancel'), style: 'cancel' },
      ],
    )

  return { askToReset, hasResetFailed }
}
