import { useEffect, useState } from 'react'
import { View } from 'react-native'
import {
  LoadFailure,
  ScreenLoader,
  ScreenVisibleProvider,
  ScreenVisibleView,
  ScreenWrapper,
  useRefreshControl,
  useSafeAreaPadding,
  WriteFailure,
} from '@/components'
import { makeScreen } from '@/navigation'
import { fetchOrders } from '@/store/account/accountActionFunctions'
import { fetchLoyaltyUserData, selectLoyaltyProfile, selectLoyaltyProfileLoading } from '@/store/loyalty'
import {
  selectAccount,
  selectIsAccountLoading,
  selectIsCustomerUnknown,
  selectIsLoggedIn,
} from '@/store/selectors'
import { useReloadSession } from '@/store/session/recovery'
import { useAppDispatch, useAppSelector } from '@/store/store'
import { AccountDetails } from './AccountDetails'
import { AccountFooter } from './AccountFooter'
import { AccountIncentives } from './AccountIncentives'
import { AccountSignInOptions } from './AccountSignInOptions'
import { $account } from './styles'
import { useLeaveAccount } from './useLeaveAccount'

function AccountScreen() {
  const dispatch = useAppDispatch()
  const account = useAppSelector(selectAccount)
  const $top = useSafeAreaPadding(['top'])
  const [refreshControl] = useRefreshControl(
    () =>
      account?.customerId && Promise.all([fetchOrders(dispatch), fetchLoyaltyUserData(dispatch, account)]),
  )
  return (
    <ScreenWrapper emulateSafeHeader refreshControl={refreshControl}>
      <View style={$top}>
        <ScreenVisibleProvider>
          <AccountBody />
        </ScreenVisibleProvider>
      </View>
    </ScreenWrapper>
  )
}

function AccountBody() {
  const isLoading = useAppSelector(selectIsAccountLoading)
  const { signOut, deleteUser, isDeleting, hasFailed } = useLeaveAccount()
  const isNoticeDue = useIsNoticeDue()
  if (isLoading || isDeleting || isNoticeDue) return <ScreenLoader />
  return (
    <>
      {hasFailed && <WriteFailure style={$account.failure} />}
      <Shopper />
      <ScreenVisibleView>
        <AccountFooter onSignOut={signOut} onDeleteUser={deleteUser} />
      </ScreenVisibleView>
    </>
  )
}

/** How long the page waits for the notice above its orders (ms), which would push down all below it */
const kPatience = 600

function useIsNoticeDue() {
  const isLoading = useAppSelector(selectLoyaltyProfileLoading)
  const isKnown = useAppSelector(selectLoyaltyProfile) !== undefined
  const [isLate, setIsLate] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), kPatience)
    return () => clearTimeout(timer)
  }, [])
  return isLoading && !isKnown && !isLate
}

function Shopper() {
  const account = useAppSelector(selectAccount)
  const isLoggedIn = useAppSelector(selectIsLoggedIn)
  const isUnknown = useAppSelector(selectIsCustomerUnknown)
  const reloadSession = useReloadSession()
  if (account && isLoggedIn) return <AccountDetails key={account.customerId} firstName={account.firstName} />
  if (isUnknown) return <LoadFailure onRetry={reloadSession} style={$account.unknown} />
  return (
    <>
      <AccountSignInOptions />
      <AccountIncentives />
    </>
  )
}

export const Account = makeScreen(AccountScreen, [])
