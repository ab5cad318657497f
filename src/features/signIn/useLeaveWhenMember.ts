import { useState } from 'react'
import { useDidAppearEvent } from '@/navigation/focus'
import { useAppNavigation } from '@/navigation/useAppNavigation'
import { selectIsLoggedIn } from '@/store/selectors'
import { useAppStore } from '@/store/store'

/** Closes a guest's page for signing in or joining when that was done elsewhere while it was out of view. */
export function useLeaveWhenMember() {
  const store = useAppStore()
  const { pop } = useAppNavigation()
  const isMember = () => selectIsLoggedIn(store.getState())
  const [wasMember] = useState(isMember)
  useDidAppearEvent(() => {
    if (!wasMember && isMember()) pop()
  })
}
