import {
  type AsyncActionTypes,
  asyncAction,
  createReading,
  type Dispatch,
  keepFresh,
  type Reading,
} from '@/utils/results'

/** Runs a reading that tells the store how it goes, by one kind of action. A quiet one tells of a new answer alone. */
export const readIntoStore = <T>(
  reading: Reading,
  act: typeof asyncAction,
  request: () => Promise<T>,
  types: AsyncActionTypes,
  dispatch: Dispatch,
): Promise<T> =>
  reading.run((isQuiet, isNewest) =>
    act(request(), types, (action) => {
      const isNews = isNewest() && (!isQuiet || action.type === types.done)
      return isNews && dispatch(action)
    }),
  )

/** Readings that are renewed by themselves, one for each operation. */
export function createStoreReadings(act: typeof asyncAction, freshFor?: number) {
  const readings = new Map<string, Reading>()
  return {
    read<T>(request: () => Promise<T>, types: AsyncActionTypes, dispatch: Dispatch): Promise<T> {
      const reading = readings.get(types.start) ?? createReading(freshFor)
      if (!readings.has(types.start)) keepFresh(reading)
      readings.set(types.start, reading)
      return readIntoStore(reading, act, request, types, dispatch)
    },
    forget() {
      for (const reading of readings.values()) reading.forget()
    },
  }
}

/** As `asyncAction`, for what is read. It is given the way to read, and reads again by itself when that has failed. */
export const asyncReading = createStoreReadings(asyncAction).read
