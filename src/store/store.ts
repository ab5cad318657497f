import { useDispatch, useSelector } from 'react-redux'
import { applyMiddleware, legacy_createStore as createStore, type Middleware } from 'redux'
import type { Dispatch } from './results'
import { type RootState, rootReducer } from './rootReducer'

const logging: Middleware<object, RootState> = (store) => (next) => (action) => {
  const before = store.getState()
  const result = next(action)
  console.debug((action as { type: string }).type, { before, action, after: store.getState() })
  return result
}

export const setupStore = (preloadedState?: Partial<RootState>) =>
  createStore(
    rootReducer,
    preloadedState as RootState | undefined,
    __DEV__ && process.env.NODE_ENV !== 'test' ? applyMiddleware(logging) : undefined,
  )

export const appStore = setupStore()

export const useAppSelector = useSelector.withTypes<RootState>()
export const useAppDispatch = useDispatch as () => Dispatch
