import { ScreenWrapper } from '@/components'
import { makeScreen, useAppNavigation } from '@/navigation'
import { selectCustomerId } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { ManagePasswordForm } from './ManagePasswordForm'

function ManagePasswordScreen() {
  const { pop } = useAppNavigation()
  const customerId = useAppSelector(selectCustomerId)
  return (
    <ScreenWrapper enableKeyAvoid>
      <ManagePasswordForm key={customerId} navigateToAccount={pop} />
    </ScreenWrapper>
  )
}

export const ManagePassword = makeScreen(ManagePasswordScreen, undefined, true)
