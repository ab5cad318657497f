import type { StylePreferences } from '@/types'
import {
  type APIResult,
  asyncReducer,
  createEmptyAPIResult,
  generateActionTypes,
  keepValue,
  mapReducersArray,
  resetAsyncReducer,
} from '@/utils/results'
import { loyaltyActions } from '../loyalty/loyaltySlice'

export type PersonalizationState = { stylePreferences: APIResult<StylePreferences> }

const types = generateActionTypes('personalization').subType('stylePreferences')

export const personalizationActions = {
  fetchStylePreferences: types.async('fetch'),
  createStylePreferences: types.async('create'),
  updateStylePreferences: types.async('update'),
  resetStylePreferences: types.async('reset'),
  syncLocalStylePreferences: types.async('sync'),
}

const keep = keepValue<PersonalizationState>('stylePreferences')

export const personalizationReducer = mapReducersArray<PersonalizationState>(
  [
    asyncReducer(personalizationActions.fetchStylePreferences, 'stylePreferences', keep),
    asyncReducer(personalizationActions.createStylePreferences, 'stylePreferences', keep),
    asyncReducer(personalizationActions.updateStylePreferences, 'stylePreferences', keep),
    asyncReducer(personalizationActions.resetStylePreferences, 'stylePreferences', keep),
    [loyaltyActions.logout, resetAsyncReducer('stylePreferences')],
  ],
  { stylePreferences: createEmptyAPIResult() },
)
