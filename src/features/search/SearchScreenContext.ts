import { createContext, useState } from 'react'
import { Keyboard } from 'react-native'
import { useBackEvent } from '@/navigation/focus'
import { noop } from '@/utils/async'

/** What the search field of a screen and the overlay below it share. */
type SearchState = {
  /** The overlay is shown in place of the screen's own content. */
  shouldShowSearchScreen: boolean
  searchInput: string
  handleSearchFocus: () => void
  handleInputChange: (text: string) => void
  handleCancelSearch: () => void
}

export const SearchScreenContext = createContext<SearchState>({
  shouldShowSearchScreen: false,
  searchInput: '',
  handleSearchFocus: noop,
  handleInputChange: noop,
  handleCancelSearch: noop,
})

export function useSearchScreenContext(initiallyShown = false): SearchState {
  const [shouldShowSearchScreen, setShown] = useState(initiallyShown)
  const [searchInput, handleInputChange] = useState('')
  const handleCancelSearch = () => {
    setShown(false)
    handleInputChange('')
  }
  useBackEvent(() => {
    if (!shouldShowSearchScreen) return false
    // Without the keyboard the field still has the focus, and would not notice the next press.
    Keyboard.dismiss()
    handleCancelSearch()
    return true
  })
  return {
    shouldShowSearchScreen,
    searchInput,
    handleSearchFocus: () => setShown(true),
    handleInputChange,
    handleCancelSearch,
  }
}
