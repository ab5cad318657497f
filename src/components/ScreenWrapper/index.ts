export { ScreenWrapper, type ScreenWrapperProps } from './ScreenWrapper'
export { useScreenScroll } from './scrollContext'
