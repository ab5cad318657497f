import { selectStoreFlag } from '../selectors'
import { useAppDispatch, useAppSelector } from '../store'
import { type StoreFlag, setStoreFlag } from './flagsSlice'

/** A flag of this run of the app, and what sets it. */
export function useStoreFlag(flag: StoreFlag) {
  const dispatch = useAppDispatch()
  const value = useAppSelector(selectStoreFlag(flag))
  const setValue = (newValue: boolean) => setStoreFlag(dispatch, flag, newValue)
  return [value, setValue] as const
}
