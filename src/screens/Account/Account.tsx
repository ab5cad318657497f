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
import { makeScreen, useDidAppearEvent } from '@/navigation'
import { fetchOrders } from '@/store/account/accountActionFunctions'
import { fetchLoyaltyUserData, selectLoyaltyProfile, selectLoyaltyProfileLoading } from '@/store/loyalty'
import {
  selectAccount,
  selectCustomerId,
  selectIsAccountLoading,
  selectIsCustomerUnknown,
  selectIsLoggedIn,
  selectOrders,
} from '@/store/selectors'
import { useReloadSession } from '@/store/session/recovery'
import { useAppDispatch, useAppSelector, useAppStore } from '@/store/store'
import { reportError } from '@/utils'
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
          {!!account?.customerId && <OrderLoader key={account.customerId} />}
          <AccountBody />
        </ScreenVisibleProvider>
      </View>
    </ScreenWrapper>
  )
}

/** Stands beside the page, which waits for what it loads. */
function OrderLoader() {
  const store = useAppStore()
  // The store knows of a running fetch only for as long as its customer is here.
  useDidAppearEvent(
    () => selectOrders(store.getState()).loading || fetchOrders(store.dispatch).catch(reportError),
  )
  return null
}

function AccountBody() {
  const isLoading = useAppSelector(selectIsAccountLoading)
  const { signOut, deleteUser, isDeleting, hasFailed } = useLeaveAccount()
  const isTopDue = useIsTopDue()
  if (isLoading || isDeleting || isTopDue) return <ScreenLoader />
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

/** How long the page waits for its notice and the orders (ms), whose coming would move all below them */
const kPatience = 600

function useIsTopDue() {
  const isLoading = useAppSelector(selectLoyaltyProfileLoading)
  const isKnown = useAppSelector(selectLoyaltyProfile) !== undefined
  const { value: orders, error } = useAppSelector(selectOrders)
  const areOrdersDue = useAppSelector(selectCustomerId) !== undefined && !orders && !error
  const [isLate, setIsLate] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), kPatience)
    return () => clearTimeout(timer)
  }, [])
  return !isLate && ((isLoading && !isKnown) || areOrdersDue)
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
