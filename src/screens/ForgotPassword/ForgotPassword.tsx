import { ScreenWrapper } from '@/components'
import { ForgotPasswordComponent } from '@/features/signIn'
import { makeScreen, useAppNavigation } from '@/navigation'

function ForgotPasswordScreen() {
  const { pop } = useAppNavigation()
  return (
    <ScreenWrapper enableKeyAvoid>
      <ForgotPasswordComponent onReturnToSignIn={pop} />
    </ScreenWrapper>
  )
}

export const ForgotPassword = makeScreen(ForgotPasswordScreen)
