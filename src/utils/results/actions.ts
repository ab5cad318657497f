export type Action = { type: string; value?: any; error?: any; key?: string }
export type Dispatch = (action: Action) => unknown
export type AsyncActionTypes = { start: string; done: string; fail: string }

export type ActionTypeGenerator = {
  subType(name: string): ActionTypeGenerator
  async(name: string): AsyncActionTypes
  value(name: string): string
}

export const generateActionTypes = (prefix: string): ActionTypeGenerator => ({
  subType: (name) => generateActionTypes(`${prefix}/${name}`),
  async: (name) => ({
    start: `${prefix}/${name}/start`,
    done: `${prefix}/${name}/done`,
    fail: `${prefix}/${name}/fail`,
  }),
  value: (name) => `${prefix}/${name}`,
})

export const isSuccessAction = (action: Action) => action.value !== undefined

/** Tells the store how a running operation goes, and passes its outcome on. */
export async function asyncAction<T>(
  pending: Promise<T>,
  types: AsyncActionTypes,
  dispatch: Dispatch,
): Promise<T> {
  dispatch({ type: types.start })
  try {
    const value = await pending
    dispatch({ type: types.done, value })
    return value
  } catch (error) {
    dispatch({ type: types.fail, error })
    throw error
  }
}
