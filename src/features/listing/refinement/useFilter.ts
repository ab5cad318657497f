import { useState } from 'react'

/** Whether an in-place sheet is open, and what it was opened with. */
export function useFilter<Inputs extends object>() {
  const [inputs, setFilterState] = useState<Inputs>()
  const handleFilterClose = () => setFilterState(undefined)
  return { filterState: { visible: inputs !== undefined, ...inputs }, setFilterState, handleFilterClose }
}
