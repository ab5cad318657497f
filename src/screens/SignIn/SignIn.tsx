import { ScreenWrapper } from '@/components'
import { SignInForm } from '@/features/signIn'
import { makeScreen, ScreenName, useAppNavigation, useIsInView, useRouteData } from '@/navigation'
import { useIsMounted } from '@/utils'

type RouteData = { popToRootAfterSignIn?: boolean }

declare module '@/navigation/params' {
  interface Screens {
    [ScreenName.SignIn]: RouteData
  }
}

function SignInScreen() {
  const { popToRootAfterSignIn } = useRouteData<RouteData>()
  const { pop, popToRoot, push } = useAppNavigation()
  const isOpen = useIsMounted()
  const isInView = useIsInView()

  const leave = () => {
    if (!isOpen.current) return
    if (popToRootAfterSignIn && isInView()) popToRoot()
    else pop()
  }
  return (
    <ScreenWrapper disableScroll enableKeyAvoid>
      <SignInForm
        onSuccess={leave}
        onCreateAccountPress={() => push(ScreenName.JoinNow, { onAccountCreationSuccess: popToRoot })}
        onForgotPassword={() => push(ScreenName.ForgotPassword)}
      />
    </ScreenWrapper>
  )
}

export const SignIn = makeScreen(SignInScreen)
