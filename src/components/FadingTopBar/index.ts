export { FadingTopBar } from './FadingTopBar'
export { FadingTopBarReanimated } from './FadingTopBarReanimated'
export { FadingTopBarStyles, kTopBarBaseHeight } from './styles'
