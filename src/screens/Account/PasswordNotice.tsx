import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import { View } from 'react-native'
import { Text, useScreenScroll } from '@/components'
import { StoreFlag, useStoreFlag } from '@/store/flags'
import { $accountDetails } from './styles'

const kShownFor = 2500

/** It goes only once it has been in view for its whole time. */
export function PasswordNotice() {
  const [isUpdated, setIsUpdated] = useStoreFlag(StoreFlag.UPDATED_PASSWORD)
  const isInView = useIsFocused()
  const { scrollToStart } = useScreenScroll()
  const hide = useEffectEvent(() => setIsUpdated(false))
  useEffect(() => {
    if (!isUpdated || !isInView) return
    scrollToStart()
    const timer = setTimeout(() => hide(), kShownFor)
    return () => clearTimeout(timer)
  }, [isUpdated, isInView, scrollToStart])

  if (!isUpdated) return null
  return (
    <View accessibilityRole="alert" style={$accountDetails.passwordNotice}>
      <Text type="bodySmMedium" center tx="managePassword.success" style={$accountDetails.passwordText} />
    </View>
  )
}
