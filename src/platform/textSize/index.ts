export { scaleText } from './textSize'
