export { kTooltipArrowHeight, Tooltip } from './Tooltip'
export {
  TooltipChannel,
  TooltipContext,
  TooltipContextProvider,
  type TooltipMessage,
  TooltipPosition,
} from './TooltipContext'
