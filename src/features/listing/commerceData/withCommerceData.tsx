import { type ComponentType, useEffect, useEffectEvent, useRef, useState } from 'react'
import type { CommerceData, CommerceDataSource } from '@/types'
import { createNewest } from '@/utils/results/newest'
import type { CommerceViewProps } from './types'

type ProviderProps<Props> = {
  commerceDataSource: CommerceDataSource
  onDataLoaded?: (page: CommerceData) => void
  /** `shown` are the properties of the page that stays. */
  onDataError?: (error: unknown, shown?: Props) => void
}

type State<Props> = {
  /** The properties that the last load was made for */
  basis: Props
  commerceData?: CommerceData
  /** The properties that the page belongs to */
  pageBasis?: Props
  isLoading: boolean
  error?: unknown
  failedProps?: Props
}

/**
 * Gives a view the page that belongs to its properties. `load` fetches it, `shouldReload` says which changes of the
 * properties ask for another one, and `getInitialPage` may give one to start with.
 */
export const withCommerceData =
  <Props extends { commerceDataSource: CommerceDataSource }>(
    load: (source: CommerceDataSource, props: Props) => Promise<CommerceData>,
    shouldReload: (previous: Props, current: Props) => boolean,
    getInitialPage?: (props: Props) => CommerceData | undefined,
  ) =>
  (View: ComponentType<Props & CommerceViewProps<Props>>) =>
    function CommerceProvider({ onDataLoaded, onDataError, ...rest }: Props & ProviderProps<Props>) {
      const props = rest as unknown as Props
      const [newest] = useState(createNewest)
      const isUnchanged = useRef<() => boolean>(() => true)
      const [state, setState] = useState<State<Props>>(() => {
        const commerceData = getInitialPage?.(props)
        return { basis: props, commerceData, pageBasis: commerceData && props, isLoading: !commerceData }
      })
      const isOutdated = state.pageBasis !== undefined && shouldReload(state.pageBasis, props)
      // Told with the same drawing: the old page must not be seen under the new properties.
      if (shouldReload(state.basis, props)) {
        // Who answers a failure by going back to the properties of the page has that page already.
        const isBack = state.error !== undefined && state.pageBasis !== undefined && !isOutdated
        setState({
          ...state,
          basis: props,
          ...(isBack
            ? { failedProps: state.basis }
            : { isLoading: true, error: undefined, failedProps: undefined }),
        })
      }

      const setData = (commerceData: CommerceData) => {
        setState(({ basis }) => ({ basis, commerceData, pageBasis: basis, isLoading: false }))
        onDataLoaded?.(commerceData)
      }
      const handleLoadingError = (error: unknown) => {
        setState((current) => ({ ...current, isLoading: false, error }))
        onDataError?.(error, state.pageBasis)
      }
      const settle = useEffectEvent((page?: CommerceData, error?: unknown) =>
        page ? setData(page) : handleLoadingError(error),
      )

      const loadData = async (page?: CommerceData) => {
        const isNewest = newest.start()
        isUnchanged.current = isNewest
        if (page) {
          setData(page)
          return
        }
        setState((current) => ({ ...current, isLoading: true, error: undefined, failedProps: undefined }))
        try {
          const loaded = await load(props.commerceDataSource, props)
          if (isNewest()) settle(loaded)
        } catch (error) {
          if (isNewest()) settle(undefined, error)
        }
      }

      const start = useEffectEvent(() => {
        if (state.isLoading) loadData()
        else if (state.commerceData && !state.error) loadData(state.commerceData)
      })
      // biome-ignore lint/correctness/useExhaustiveDependencies: a load for each set of properties that asks for one
      useEffect(() => start(), [state.basis])
      // An answer that comes later belongs to nobody.
      useEffect(() => () => void newest.start(), [newest])

      return (
        <View
          {...props}
          commerceData={state.commerceData}
          isLoading={state.isLoading}
          error={state.error}
          failedProps={state.failedProps}
          isOutdated={isOutdated}
          commerceLoadData={loadData}
          watchCommerceData={() => isUnchanged.current}
        />
      )
    }
