export { Freeze } from './Freeze'
export { screenLayers } from './screenLayers'
