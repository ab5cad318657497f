import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { chunkGrid } from '@/components/Grid'
import { selectStylePreferences } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import type { ProductRecord } from '@/types'
import { delay } from '@/utils/async'
import { reportError } from '@/utils/errors'
import { isEqual } from '@/utils/isEqual'
import { NUMBER_OF_COLUMNS } from './styles'
import { useDiscoverFeed } from './useDiscoverFeed'

const kPageSize = 75
/** Milliseconds before a further page is asked for again, which keeps a scrolling finger from flooding the service */
const kRetryPause = 1000

type Feed = { rows: ProductRecord[][]; hasFailed?: boolean; hasEnded?: boolean }
/** All loads from one first page on. Answers to an earlier run are dropped. */
type Run = { options: unknown; lastPage: number; isLoading?: boolean; hasEnded?: boolean }

/** The rows of the feed, page by page. New answers to the style quiz begin it anew. */
export function useDiscoverRows() {
  const [fetchPage, isReady] = useDiscoverFeed(kPageSize)
  const options = useAppSelector((state) => selectStylePreferences(state).value?.options)
  const [feed, setFeed] = useState<Feed>({ rows: [] })
  const current = useRef<Run>(undefined)

  /** False when the page is still missing */
  const appendPage = async (run: Run) => {
    const products = await fetchPage(run.lastPage + 1).catch(reportError)
    if (!products || run !== current.current) return false
    run.lastPage += 1
    run.hasEnded = products.length === 0
    const added = Array.from(chunkGrid(products, NUMBER_OF_COLUMNS))
    setFeed(({ rows }) => ({ rows: [...rows, ...added], hasEnded: added.length === 0 }))
    return true
  }

  const load = async (run: Run) => {
    run.isLoading = true
    let isLoaded = await appendPage(run)
    if (!isLoaded && run.lastPage > 0) {
      await delay(kRetryPause)
      isLoaded = run === current.current && (await appendPage(run))
    }
    run.isLoading = false
    if (!isLoaded && run === current.current) setFeed(({ rows }) => ({ rows, hasFailed: true }))
  }

  const reset = () => {
    const run = { options, lastPage: 0 }
    current.current = run
    setFeed({ rows: [] })
    return load(run)
  }

  const loadNext = async () => {
    const run = current.current
    if (run && run.lastPage > 0 && !run.isLoading && !run.hasEnded) await load(run)
  }

  const begin = useEffectEvent(reset)
  useEffect(() => {
    const run = current.current
    if (run ? options && !isEqual(options, run.options) : isReady) begin()
  }, [isReady, options])

  return { ...feed, reset, loadNext }
}
