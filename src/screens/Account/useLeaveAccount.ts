import { useState } from 'react'
import { useScreenScroll } from '@/components'
import { useDidDisappearEvent } from '@/navigation'
import { deleteAccount, logout } from '@/store/account/accountActionFunctions'
import { selectCustomerId } from '@/store/selectors'
import { useAppDispatch, useAppSelector } from '@/store/store'
import { useAttempt } from '@/utils'

/** Signing out and deleting the account. Both end at the top of the page, where their outcome shows. */
export function useLeaveAccount() {
  const dispatch = useAppDispatch()
  const customerId = useAppSelector(selectCustomerId)
  const { scrollToStart } = useScreenScroll()
  const { attempt, hasFailed, forget } = useAttempt()
  const [isDeleting, setIsDeleting] = useState(false)
  useDidDisappearEvent(forget)

  const signOut = () => {
    attempt(() => logout(dispatch))
    scrollToStart()
  }
  const deleteUser = async () => {
    if (!customerId) return
    setIsDeleting(true)
    await attempt(() => deleteAccount(dispatch, customerId))
    scrollToStart()
    setIsDeleting(false)
  }
  return { signOut, deleteUser, isDeleting, hasFailed }
}
