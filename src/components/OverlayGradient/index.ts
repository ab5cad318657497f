export { GradientDirection } from '@/types'
export { OverlayGradient } from './OverlayGradient'
export { overlayGradientStyles } from './styles'
