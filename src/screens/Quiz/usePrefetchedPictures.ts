import { useEffect, useState } from 'react'
import { prefetchPhoto } from '@/platform/photo'
import { atMost } from '@/utils/async'

const kLongestWait = 3000

/** True once every picture has come or failed, or the shopper has waited long enough. */
export function usePrefetchedPictures(urls?: string[]) {
  const [settled, setSettled] = useState<string[]>()
  useEffect(() => {
    if (urls) atMost(Promise.allSettled(urls.map(prefetchPhoto)), kLongestWait).then(() => setSettled(urls))
  }, [urls])
  return urls !== undefined && settled === urls
}
