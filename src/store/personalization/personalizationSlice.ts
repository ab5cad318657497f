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
  updateStylePreferences: types.async('update'),
  forgetStylePreferences: types.value('forget'),
}

const keep = keepValue<PersonalizationState>('stylePreferences')

export const personalizationReducer = mapReducersArray<PersonalizationState>(
  [
    asyncReducer(personalizationActions.fetchStylePreferences, 'stylePreferences', keep),
    asyncReducer(personalizationActions.updateStylePreferences, 'stylePreferences', keep),
    [personalizationActions.forgetStylePreferences, resetAsyncReducer('stylePreferences')],
    [loyaltyActions.logout, resetAsyncReducer('stylePreferences')],
  ],
  { stylePreferences: createEmptyAPIResult() },
)
