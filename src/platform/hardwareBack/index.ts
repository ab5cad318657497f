export { hardwareBack } from './hardwareBack'
