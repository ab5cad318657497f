import { useEffect, useState } from 'react'
import { View } from 'react-native'
import {
  LoadFailure,
  ScreenLoader,
  ScreenVisibleProvider,
  ScreenVisibleView,
  ScreenWrapper,
  Spinner,
  SpinnerColorType,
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
import { reloadSession } from '@/store/session/recovery'
import { useAppDispatch, useAppSelector, useAppStore } from '@/store/store'
import { reportError } from '@/utils'
import { AccountDetails } from './AccountDetails'
import { AccountFooter } from './AccountFooter'
import { AccountIncentives } from './AccountIncentives'
import { AccountSettingsMenu } from './AccountSettingsMenu'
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
          {!!account?.customerId && <OrderLoader />}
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
  // A first reading that is late holds up nothing that does without it.
  const isBusy = useAppSelector((state) => selectIsAccountLoading(state) && !selectIsCustomerUnknown(state))
  const { signOut, deleteUser, isDeleting, hasFailed } = useLeaveAccount()
  const isTopDue = useIsTopDue()
  if (isBusy || isDeleting || isTopDue) return <ScreenLoader />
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
  const isAccountDue = useAppSelector(selectIsAccountLoading)
  const isLoading = useAppSelector(selectLoyaltyProfileLoading)
  const isKnown = useAppSelector(selectLoyaltyProfile) !== undefined
  const { value: orders, error } = useAppSelector(selectOrders)
  const areOrdersDue = useAppSelector(selectCustomerId) !== undefined && !orders && !error
  const [isLate, setIsLate] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), kPatience)
    return () => clearTimeout(timer)
  }, [])
  return !isLate && (isAccountDue || (isLoading && !isKnown) || areOrdersDue)
}

function Shopper() {
  const account = useAppSelector(selectAccount)
  const isLoggedIn = useAppSelector(selectIsLoggedIn)
  const isUnknown = useAppSelector(selectIsCustomerUnknown)
  if (account && isLoggedIn) return <AccountDetails firstName={account.firstName} />
  if (isUnknown) return <UnknownMember />
  return (
    <>
      <AccountSignInOptions />
      <AccountIncentives />
    </>
  )
}

/** Whoever has a session is a member. Their pages wait for the account themselves. */
function UnknownMember() {
  const isLoading = useAppSelector(selectIsAccountLoading)
  return (
    <>
      {isLoading ? (
        <View style={$account.unknown}>
          <Spinner color={SpinnerColorType.dark} />
        </View>
      ) : (
        <LoadFailure onRetry={reloadSession} style={$account.unknown} />
      )}
      <AccountSettingsMenu />
    </>
  )
}

export const Account = makeScreen(AccountScreen, [])
