export { hardwareBack } from './hardwareBack'
export { useCloseOnBack } from './useCloseOnBack'
