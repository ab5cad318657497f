import { combineReducers } from 'redux'
import { accountReducer } from './account/accountSlice'
import { cartReducer } from './cart/cartSlice'
import { configReducer } from './config/configSlice'
import { favoritesReducer } from './favorites/favoritesSlice'
import { flagsReducer } from './flags/flagsSlice'
import { loyaltyReducer } from './loyalty/loyaltySlice'
import { personalizationReducer } from './personalization/personalizationSlice'
import { recentlyViewedReducer } from './recentlyViewed/recentlyViewedSlice'

export const rootReducer = combineReducers({
  account: accountReducer,
  cart: cartReducer,
  config: configReducer,
  favorites: favoritesReducer,
  flags: flagsReducer,
  loyalty: loyaltyReducer,
  recentlyViewed: recentlyViewedReducer,
  personalization: personalizationReducer,
})

export type RootState = ReturnType<typeof rootReducer>
