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
/** Milliseconds that a shopper who is looking waits for favorites and quiz answers */
const kPatience = 4000

type Feed = { rows: ProductRecord[][]; hasFailed?: boolean; hasEnded?: boolean }
/** All loads from one first page on. Answers to an earlier run are dropped. */
type Run = {
  fetchPage: (page: number) => Promise<ProductRecord[]>
  /** The answers to the style quiz; nothing while they are on their way */
  options: unknown
  isTasteKnown: boolean
  shown: Set<string>
  lastPage: number
  isLoading?: boolean
  hasEnded?: boolean
}

/** Goods that came in meanwhile push others from one page to the next: these are shown already. */
const takeNew = (products: ProductRecord[], shown: Set<string>) =>
  products.filter(({ id }) => !shown.has(id) && shown.add(id))

/** Adds products, the first of them to the places that the last row has left. */
function extendRows(rows: ProductRecord[][], products: ProductRecord[]) {
  const last = rows.at(-1) ?? []
  return last.length < NUMBER_OF_COLUMNS
    ? [...rows.slice(0, -1), ...chunkGrid([...last, ...products], NUMBER_OF_COLUMNS)]
    : [...rows, ...chunkGrid(products, NUMBER_OF_COLUMNS)]
}

/**
 * The rows of the feed, page by page. New answers to the style quiz begin it anew. `isAwaited`: whether a shopper has
 * looked at it.
 */
export function useDiscoverRows(isAwaited: boolean) {
  const [beginFeed, isTasteKnown] = useDiscoverFeed(kPageSize)
  const options = useAppSelector((state) => selectStylePreferences(state).value?.options)
  const [feed, setFeed] = useState<Feed>({ rows: [] })
  const current = useRef<Run>(undefined)

  /** False when the page is still missing */
  const appendPage = async (run: Run): Promise<boolean> => {
    const products = await run.fetchPage(run.lastPage + 1).catch(reportError)
    if (!products || run !== current.current) return false
    run.lastPage += 1
    const hasEnded = products.length === 0
    run.hasEnded = hasEnded
    const added = takeNew(products, run.shown)
    setFeed(({ rows }) => ({ rows: extendRows(rows, added), hasEnded }))
    return hasEnded || added.length > 0 || appendPage(run)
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
    const run = { fetchPage: beginFeed(), options, isTasteKnown, shown: new Set<string>(), lastPage: 0 }
    current.current = run
    setFeed({ rows: [] })
    return load(run)
  }

  const loadNext = async () => {
    const run = current.current
    if (run && run.lastPage > 0 && !run.isLoading && !run.hasEnded) await load(run)
  }

  const follow = useEffectEvent(() => {
    const run = current.current
    if (!run) {
      if (isTasteKnown) reset()
      return
    }
    if (!options || isEqual(options, run.options)) return
    if (run.isTasteKnown) {
      reset()
      return
    }
    // They come late, and the shopper is looking at products by now.
    run.options = options
    run.isTasteKnown = true
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: either may begin the feed
  useEffect(() => follow(), [isTasteKnown, options])

  const beginAnyway = useEffectEvent(() => {
    if (!current.current) reset()
  })
  useEffect(() => {
    if (!isAwaited) return undefined
    const timer = setTimeout(() => beginAnyway(), kPatience)
    return () => clearTimeout(timer)
  }, [isAwaited])

  return { ...feed, reset, loadNext }
}
