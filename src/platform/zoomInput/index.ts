export { listenToZoomInput } from './zoomInput'
