import { type Dispatch, generateActionTypes, mapReducersArray } from '@/utils/results'

/** What happened since the app was started; forgotten when it ends. */
export enum StoreFlag {
  COMPLETED_CHECKOUT = 'completedCheckout',
  UPDATED_PASSWORD = 'updatedPassword',
  SAW_PLP_PEEK = 'plpPeek',
  SAW_PLP_FIND_SIMILAR_HINT = 'plpFindSimilarTooltip',
}

export type FlagsState = { state: Record<StoreFlag, boolean> }

export const flagActions = { setStoreFlag: generateActionTypes('flags').subType('store').value('set') }

export const flagsReducer = mapReducersArray<FlagsState>(
  [
    [
      flagActions.setStoreFlag,
      ({ state }, { key, value }) => ({ state: { ...state, [key as StoreFlag]: value } }),
    ],
  ],
  {
    state: {
      [StoreFlag.COMPLETED_CHECKOUT]: false,
      [StoreFlag.UPDATED_PASSWORD]: false,
      [StoreFlag.SAW_PLP_PEEK]: false,
      [StoreFlag.SAW_PLP_FIND_SIMILAR_HINT]: false,
    },
  },
)

export const setStoreFlag = (dispatch: Dispatch, key: StoreFlag, value: boolean) => {
  dispatch({ type: flagActions.setStoreFlag, key, value })
}
