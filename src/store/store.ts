import { useDispatch, useSelector, useStore } from 'react-redux'
import { applyMiddleware, legacy_createStore as createStore, type Middleware } from 'redux'
import type { Dispatch } from '@/utils/results'
import { type RootState, rootReducer } from './rootReducer'

/** Only the names: what actions carry may tell who the shopper is. */
const logging: Middleware<object, RootState> = () => (next) => (action) => {
  console.debug((action as { type: string }).type)
  return next(action)
}

export const setupStore = (preloadedState?: Partial<RootState>) =>
  createStore(
    rootReducer,
    preloadedState as RootState | undefined,
    __DEV__ && process.env.NODE_ENV !== 'test' ? applyMiddleware(logging) : undefined,
  )

export const appStore = setupStore()

export const useAppSelector = useSelector.withTypes<RootState>()
/** For what is asked for at the moment of a press, not drawn. */
export const useAppStore = useStore.withTypes<typeof appStore>()
export const useAppDispatch = useDispatch as () => Dispatch
