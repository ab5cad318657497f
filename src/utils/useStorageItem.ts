import { useEffect } from 'react'
import { type ContainerKeys, getStorageItem, setStorageItem } from './containers'
import { reportError } from './errors'
import { useAPIResultState } from './results'

type StorageItem<T> = [
  value: T | undefined,
  loading: boolean,
  set: (value?: T) => Promise<void>,
  reload: () => Promise<T | undefined>,
]

/** A stored value as a component's state. */
export function useStorageItem<T>(key: ContainerKeys): StorageItem<T> {
  const [{ value, loading }, run, setValue] = useAPIResultState<T | undefined>({ loading: true })
  const reload = () => run(getStorageItem<T>(key))

  useEffect(() => {
    run(getStorageItem<T>(key)).catch(reportError)
  }, [key, run])

  const set = async (next?: T) => {
    await setStorageItem(key, next)
    setValue(next)
  }
  return [value, loading, set, reload]
}
