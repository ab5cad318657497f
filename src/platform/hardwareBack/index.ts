export { hardwareBack } from './hardwareBack'
export { closeLayers, openLayers, useCloseOnBack } from './useCloseOnBack'
