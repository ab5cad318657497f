import { partnerDataSource } from '@/services/partner'
import type { LoyaltyStaticConfig } from '@/types'
import {
  type APIResult,
  asyncReducer,
  createEmptyAPIResult,
  type Dispatch,
  generateActionTypes,
  keepValue,
  mapReducersArray,
} from '@/utils/results'
import { asyncReading } from '../storeReading'

export type ConfigState = { loyalty: APIResult<LoyaltyStaticConfig> }

export const configActions = {
  fetchLoyaltyConfig: generateActionTypes('config').subType('loyalty').async('fetch'),
}

export const configReducer = mapReducersArray<ConfigState>(
  [asyncReducer(configActions.fetchLoyaltyConfig, 'loyalty', keepValue<ConfigState>('loyalty'))],
  { loyalty: createEmptyAPIResult() },
)

export const fetchLoyaltyTiers = (dispatch: Dispatch) =>
  asyncReading(() => partnerDataSource.fetchLoyaltyStaticConfig(), configActions.fetchLoyaltyConfig, dispatch)
