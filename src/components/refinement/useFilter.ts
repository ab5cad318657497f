import { useState } from 'react'

type FilterState<Inputs> = { visible: boolean } & Partial<Inputs>

/** Whether an in-place sheet is open, and what it was opened with. */
export function useFilter<Inputs extends object>() {
  const [filterState, setFilterState] = useState<FilterState<Inputs>>({
    visible: false,
  } as FilterState<Inputs>)
  const handleFilterClose = () => setFilterState({ visible: false } as FilterState<Inputs>)
  return { filterState, setFilterState, handleFilterClose }
}
