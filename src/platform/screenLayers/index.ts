export { screenLayers } from './screenLayers'
