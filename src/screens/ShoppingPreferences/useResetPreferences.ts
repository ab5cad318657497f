import { translate } from '@/i18n'
import { useDidDisappearEvent } from '@/navigation'
import { showAlert } from '@/platform/alert'
import { resetStylePreferences } from '@/store/personalization/personalizationActionFunctions'
import { selectCustomerId } from '@/store/selectors'
import { useAppDispatch, useAppSelector } from '@/store/store'
import { useAttempt } from '@/utils/useAttempt'

export function useResetPreferences() {
  const dispatch = useAppDispatch()
  const customerId = useAppSelector(selectCustomerId)
  const { attempt, hasFailed: hasResetFailed, forget } = useAttempt()
  useDidDisappearEvent(forget)

  const reset = () => customerId && attempt(() => resetStylePreferences(dispatch, customerId))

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
