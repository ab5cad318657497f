import type { CustomerRecord, OrderRecord } from '@/types'
import {
  type APIResult,
  asyncReducer,
  createEmptyAPIResult,
  generateActionTypes,
  keepValue,
  mapReducersArray,
  partialResult,
  type Reducer,
  setErrorAndPersistData,
  setLoadingAndPersistData,
} from '@/utils/results'

/** An order that was changed outside of the app is outdated until it has been read again. */
type HeldOrder = OrderRecord & { isOutdated?: boolean }

export type AccountState = {
  data: APIResult<CustomerRecord>
  addresses: APIResult<never>
  /** The whole history, newest first */
  orders: APIResult<HeldOrder[]>
  /** Orders that were fetched alone, such as for a link. They say nothing about the rest of the history. */
  singleOrders: HeldOrder[]
  /** Nobody knows yet who is shopping: the customer is being read for the first time, or reading has failed. */
  isUnread: boolean
}

const types = generateActionTypes('account')
const orders = types.subType('orders')
const session = types.subType('session')

export const accountActions = {
  createAccount: types.async('create'),
  fetchAccount: types.async('fetch'),
  updateAccount: types.async('update'),
  fetchOrder: orders.async('fetch'),
  listOrders: orders.async('list'),
  outdateOrder: orders.value('outdate'),
  updatePassword: types.subType('password').async('update'),
  login: session.async('login'),
  logout: session.async('logout'),
}

const initialState: AccountState = {
  data: createEmptyAPIResult(),
  addresses: createEmptyAPIResult(),
  orders: createEmptyAPIResult(),
  singleOrders: [],
  isUnread: false,
}

/** The steps of an operation during which the old value stays on screen. */
const keepData = keepValue<AccountState>('data')
const keepOrders = keepValue<AccountState>('orders')

/** A session without a customer is a guest's, whoever was signed in before. */
const setFetchedAccount: Reducer<AccountState> = (state, action) =>
  action.value ? partialResult<AccountState>('data')({ ...state, isUnread: false }, action) : initialState

const startReading: Reducer<AccountState> = (state, action) => ({
  ...setLoadingAndPersistData<AccountState>('data')(state, action),
  isUnread: !state.data.value,
})

const setUnread: Reducer<AccountState> = (state, action) =>
  setErrorAndPersistData<AccountState>('data')({ ...state, isUnread: true }, action)

const endLoading: Reducer<AccountState> = (state) => ({ ...state, data: { ...state.data, loading: false } })

const endSession: Reducer<AccountState> = (state, action) =>
  action.value ? initialState : endLoading(state, action)

const putOrder: Reducer<AccountState> = (state, { value: order }) => {
  const value = state.orders.value?.map((other) => (other.orderId === order.orderId ? order : other))
  const others = state.singleOrders.filter(({ orderId }) => orderId !== order.orderId)
  return { ...state, orders: { ...state.orders, value }, singleOrders: [...others, order] }
}

const outdateOrder: Reducer<AccountState> = (state, { value: resourceId }) => {
  const outdate = (order: HeldOrder) =>
    order.resourceId === resourceId ? { ...order, isOutdated: true } : order
  const orders = { ...state.orders, value: state.orders.value?.map(outdate) }
  return { ...state, orders, singleOrders: state.singleOrders.map(outdate) }
}

export const accountReducer = mapReducersArray<AccountState>(
  [
    asyncReducer(accountActions.login, 'data', { ...keepData, success: endLoading }),
    asyncReducer(accountActions.logout, 'data', { ...keepData, success: endSession }),
    asyncReducer(accountActions.fetchAccount, 'data', {
      loading: startReading,
      success: setFetchedAccount,
      error: setUnread,
    }),
    asyncReducer(accountActions.updateAccount, 'data', { ...keepData, success: partialResult('data') }),
    asyncReducer(accountActions.listOrders, 'orders', keepOrders),
    [accountActions.fetchOrder.done, putOrder],
    [accountActions.outdateOrder, outdateOrder],
  ],
  initialState,
)
