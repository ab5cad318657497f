export { ScreenVisibleProvider, ScreenVisibleView } from './ScreenVisible'
