export { controls } from './controls'
