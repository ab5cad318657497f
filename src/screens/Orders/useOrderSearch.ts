import { useState } from 'react'
import { useSearchScreenContext } from '@/features/search'
import type { OrderRecord } from '@/types'
import { useDebounceCallback } from '@/utils'

const kPause = 300

function findOrders(orders: readonly OrderRecord[], keyword: string) {
  const wanted = keyword.toLowerCase()
  return orders.filter(({ productItems }) =>
    productItems.some(({ title }) => title.toLowerCase().includes(wanted)),
  )
}

/** The orders with a line whose title holds what was typed. They follow after a pause, but at once when it is cleared. */
export function useOrderSearch(orders: readonly OrderRecord[]) {
  const { searchInput, handleInputChange } = useSearchScreenContext()
  const [keyword, setKeyword] = useState('')
  const setKeywordLater = useDebounceCallback((text: string) => setKeyword(text), [], kPause)

  const search = (text: string) => {
    handleInputChange(text)
    if (text) return setKeywordLater(text)
    setKeywordLater.cancel()
    setKeyword('')
  }
  return { searchInput, keyword, search, found: keyword ? findOrders(orders, keyword) : orders }
}
