import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { View } from 'react-native'
import { Text, useScreenScroll } from '@/components'
import { useNoticeEnd } from '@/platform/announcer'
import { StoreFlag, useStoreFlag } from '@/store/flags'
import { $accountDetails } from './styles'

const kShownFor = 2500

/** It goes only once it has been in view for its whole time. */
export function PasswordNotice() {
  const [isUpdated, setIsUpdated] = useStoreFlag(StoreFlag.UPDATED_PASSWORD)
  const isInView = useIsFocused()
  const { scrollToStart } = useScreenScroll()
  const isShown = isUpdated && isInView
  useEffect(() => {
    if (isShown) scrollToStart()
  }, [isShown, scrollToStart])
  useNoticeEnd(isShown, () => setIsUpdated(false), kShownFor)

  if (!isUpdated) return null
  return (
    <View style={$accountDetails.passwordNotice}>
      <Text
        announced
        type="bodySmMedium"
        center
        tx="managePassword.success"
        style={$accountDetails.passwordText}
      />
    </View>
  )
}
