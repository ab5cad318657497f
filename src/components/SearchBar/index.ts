export { SearchBar, type SearchBarProps } from './SearchBar'
export { SearchBarCTA } from './SearchBarCTA'
export { $searchBar } from './styles'
