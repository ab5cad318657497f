export type APIResult<T> = { loading: boolean; error?: unknown; value?: T }

export const createEmptyAPIResult = <T>(): APIResult<T> => ({ loading: false })
export const createLoadingAPIResult = <T>(): APIResult<T> => ({ loading: true })
export const createSuccessAPIResult = <T>(value: T): APIResult<T> => ({ loading: false, value })
export const createErrorAPIResult = <T>(error: unknown): APIResult<T> => ({ loading: false, error })

export const isContentfulResult = <T>(result?: APIResult<T>): result is APIResult<T> & { value: T } =>
  result?.value !== undefined
