import { useNavigation } from '@react-navigation/native'
import { ScreenWrapper } from '@/components'
import { JoinNowComponent } from '@/features/signIn'
import { makeScreen, ScreenName, useAppNavigation, useIsInView, useRouteData } from '@/navigation'
import type { CustomerRecord } from '@/types'
import { useIsMounted } from '@/utils'

type RouteData = { onAccountCreationSuccess?: (customer: CustomerRecord) => void }

declare module '@/navigation/params' {
  interface Screens {
    [ScreenName.JoinNow]: RouteData
  }
}

function JoinNowScreen() {
  const { onAccountCreationSuccess } = useRouteData<RouteData>()
  const { open, pop, push } = useAppNavigation()
  const navigation = useNavigation()
  const isOpen = useIsMounted()
  const isInView = useIsInView()

  const onSuccess = (customer: CustomerRecord) => {
    if (!isOpen.current) return
    if (!isInView()) pop()
    // Links and the checkout open the screen without saying what comes after it.
    else if (onAccountCreationSuccess) onAccountCreationSuccess(customer)
    else if (navigation.canGoBack()) pop()
    else open(ScreenName.AccountDetails)
  }
  // Also called by itself, when the new account could not be signed in to.
  const openSignIn = () => {
    if (isInView()) push(ScreenName.SignIn, { popToRootAfterSignIn: true })
  }
  return (
    <ScreenWrapper disableScroll enableKeyAvoid>
      <JoinNowComponent onAccountCreationSuccess={onSuccess} onSignInPress={openSignIn} />
    </ScreenWrapper>
  )
}

export const JoinNow = makeScreen(JoinNowScreen)
