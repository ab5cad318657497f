import { ScreenWrapper } from '@/components'
import { makeScreen, useAppNavigation } from '@/navigation'
import { editAccount } from '@/store/account/accountActionFunctions'
import { selectAccount } from '@/store/selectors'
import { useAppDispatch, useAppSelector } from '@/store/store'
import { useAttempt, useIsMounted } from '@/utils'
import type { ProfileValues } from './formSchema'
import { ProfileForm } from './ProfileForm'

function ProfileScreen() {
  const dispatch = useAppDispatch()
  const account = useAppSelector(selectAccount)
  const { pop } = useAppNavigation()
  const { attempt, hasFailed } = useAttempt()
  const isOpen = useIsMounted()

  const updateAccount = async (values: ProfileValues) => {
    const isSaved = await attempt(() => editAccount(dispatch, { ...values, login: values.email }))
    if (isSaved && isOpen.current) pop()
  }
  return (
    <ScreenWrapper enableKeyAvoid>
      <ProfileForm accountInfo={account} hasError={hasFailed} updateAccount={updateAccount} />
    </ScreenWrapper>
  )
}

export const Profile = makeScreen(ProfileScreen, undefined, true)
