import type { ProductRecord } from '@/types'
import { ContainerKeys, getStorageItem, queueStorageChange, setStorageItem } from '@/utils/containers'
import {
  type APIResult,
  asyncAction,
  asyncReducer,
  createEmptyAPIResult,
  type Dispatch,
  generateActionTypes,
  keepValue,
  mapReducersArray,
} from '@/utils/results'

export type RecentlyViewedProduct = Pick<
  ProductRecord,
  'id' | 'resourceId' | 'images' | 'title' | 'handle' | 'vendorId' | 'brandInfo' | 'primaryCategoryId'
>

export type RecentlyViewedState = { list: APIResult<RecentlyViewedProduct[]> }

const types = generateActionTypes('recentlyViewed')

export const recentlyViewedActions = { load: types.async('load'), add: types.async('add') }

/** The products stay on screen while another one joins them. */
const keep = keepValue<RecentlyViewedState>('list')

export const recentlyViewedReducer = mapReducersArray<RecentlyViewedState>(
  [
    asyncReducer(recentlyViewedActions.load, 'list', keep),
    asyncReducer(recentlyViewedActions.add, 'list', keep),
  ],
  { list: createEmptyAPIResult() },
)

const kMaxProducts = 10

async function readProducts() {
  const stored = await getStorageItem<{ products?: RecentlyViewedProduct[] }>(ContainerKeys.RecentlyViewed)
  return stored?.products ?? []
}

export async function loadRecentlyViewed(dispatch: Dispatch) {
  await asyncAction(readProducts(), recentlyViewedActions.load, dispatch)
}

const addProduct = (product: RecentlyViewedProduct) =>
  queueStorageChange(ContainerKeys.RecentlyViewed, async () => {
    const { id, resourceId, images, title, handle, vendorId, brandInfo, primaryCategoryId } = product
    const viewed = { id, resourceId, images, title, handle, vendorId, brandInfo, primaryCategoryId }
    const others = (await readProducts()).filter((other) => other.id !== id)
    const products = [viewed, ...others].slice(0, kMaxProducts)
    await setStorageItem(ContainerKeys.RecentlyViewed, { products })
    return products
  })

export async function addRecentlyViewed(dispatch: Dispatch, product: RecentlyViewedProduct) {
  await asyncAction(addProduct(product), recentlyViewedActions.add, dispatch)
}
