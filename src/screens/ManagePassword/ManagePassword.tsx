import { ScreenWrapper } from '@/components'
import { makeScreen, useAppNavigation } from '@/navigation'
import { ManagePasswordForm } from './ManagePasswordForm'

function ManagePasswordScreen() {
  const { pop } = useAppNavigation()
  return (
    <ScreenWrapper enableKeyAvoid>
      <ManagePasswordForm navigateToAccount={pop} />
    </ScreenWrapper>
  )
}

export const ManagePassword = makeScreen(ManagePasswordScreen, undefined, true)
