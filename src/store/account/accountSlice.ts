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
} from '@/utils/results'

export type AccountState = {
  data: APIResult<CustomerRecord>
  addresses: APIResult<never>
  orders: APIResult<OrderRecord[]>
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
  updatePassword: types.subType('password').async('update'),
  login: session.async('login'),
  logout: session.async('logout'),
}

const initialState: AccountState = {
  data: createEmptyAPIResult(),
  addresses: createEmptyAPIResult(),
  orders: createEmptyAPIResult(),
}

/** The steps of an operation during which the old value stays on screen. */
const keepData = keepValue<AccountState>('data')
const keepOrders = keepValue<AccountState>('orders')

const setOrders = (state: AccountState, value: OrderRecord[]): AccountState => ({
  ...state,
  orders: { loading: false, value },
})

/** A session without a customer is a guest's, whoever was signed in before. */
const setFetchedAccount: Reducer<AccountState> = (state, action) =>
  action.value ? partialResult<AccountState>('data')(state, action) : initialState

const endLoading: Reducer<AccountState> = (state) => ({ ...state, data: { ...state.data, loading: false } })

const endSession: Reducer<AccountState> = (state, action) =>
  action.value ? initialState : endLoading(state, action)

const putOrder: Reducer<AccountState> = (state, { value: order }) => {
  const known = state.orders.value ?? []
  const isListed = known.some(({ orderId }) => orderId === order.orderId)
  const replaced = known.map((other) => (other.orderId === order.orderId ? order : other))
  return setOrders(state, isListed ? replaced : [...known, order])
}

export const accountReducer = mapReducersArray<AccountState>(
  [
    asyncReducer(accountActions.login, 'data', { ...keepData, success: endLoading }),
    asyncReducer(accountActions.logout, 'data', { ...keepData, success: endSession }),
    asyncReducer(accountActions.fetchAccount, 'data', { ...keepData, success: setFetchedAccount }),
    asyncReducer(accountActions.updateAccount, 'data', { ...keepData, success: partialResult('data') }),
    asyncReducer(accountActions.listOrders, 'orders', {
      ...keepOrders,
      success: (state, { value }) => setOrders(state, [...value]),
    }),
    asyncReducer(accountActions.fetchOrder, 'orders', { ...keepOrders, success: putOrder }),
  ],
  initialState,
)
