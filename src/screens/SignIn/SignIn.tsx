import { ScreenWrapper } from '@/components'
import { SignInComponent, useLeaveWhenMember, useSignIn } from '@/features/signIn'
import { makeScreen, ScreenName, useAppNavigation, useIsInView, useRouteData } from '@/navigation'
import { selectAccountError } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { reportError, useIsMounted } from '@/utils'

type RouteData = { popToRootAfterSignIn?: boolean }

declare module '@/navigation/params' {
  interface Screens {
    [ScreenName.SignIn]: RouteData
  }
}

function SignInScreen() {
  const { popToRootAfterSignIn } = useRouteData<RouteData>()
  const { pop, popToRoot, push } = useAppNavigation()
  const error = useAppSelector(selectAccountError)
  const signIn = useSignIn()
  const isOpen = useIsMounted()
  const isInView = useIsInView()
  useLeaveWhenMember()

  const onLogin = async (email: string, password: string) => {
    try {
      await signIn(email, password)
    } catch (failure) {
      reportError(failure)
      return
    }
    if (!isOpen.current) return
    if (popToRootAfterSignIn && isInView()) popToRoot()
    else pop()
  }
  return (
    <ScreenWrapper disableScroll enableKeyAvoid>
      <SignInComponent
        error={error}
        onLogin={onLogin}
        onCreateAccountPress={() => push(ScreenName.JoinNow, { onAccountCreationSuccess: popToRoot })}
        onForgotPassword={() => push(ScreenName.ForgotPassword)}
      />
    </ScreenWrapper>
  )
}

export const SignIn = makeScreen(SignInScreen)
