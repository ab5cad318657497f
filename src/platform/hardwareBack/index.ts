export { hardwareBack } from './hardwareBack'
export { openLayers, useCloseOnBack } from './useCloseOnBack'
