export { $tooltipWithGradient, TooltipArrowSide, TooltipWithGradient } from './TooltipWithGradient'
