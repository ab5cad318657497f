export { renderScreenLoader, ScreenLoader } from './ScreenLoader'
