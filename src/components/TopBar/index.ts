export { $topBar } from './styles'
export { TopBar, type TopBarProps } from './TopBar'
