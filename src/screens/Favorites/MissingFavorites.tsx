import type { ReactNode } from 'react'
import { LoadFailure } from '@/components'
import { useVisitRenewal } from '@/navigation'
import { selectCustomerId } from '@/store/selectors'
import { useAppDispatch, useAppSelector } from '@/store/store'
import { reportError } from '@/utils/errors'
import type { APIResult, Dispatch } from '@/utils/results'
import { EmptyFavorites } from './EmptyFavorites'
import type { FavoritesTabKeys } from './tabs'

type Props = {
  tab: FavoritesTabKeys
  list: APIResult<unknown>
  fetchList: (dispatch: Dispatch, customerId?: string) => Promise<void>
  ghost: ReactNode
}

/** A tab without rows. Only a list that has come, and is not being changed, may say that a member has no favorites. */
export function MissingFavorites({ tab, list, fetchList, ghost }: Props) {
  const dispatch = useAppDispatch()
  const customerId = useAppSelector(selectCustomerId)
  const hasFailed = list.error !== undefined && !list.value
  const retry = () => fetchList(dispatch, customerId).catch(reportError)
  useVisitRenewal(() => hasFailed && retry())
  if ((list.value && !list.loading) || !customerId) return <EmptyFavorites tab={tab} />
  if (hasFailed) return <LoadFailure onRetry={retry} />
  return ghost
}
