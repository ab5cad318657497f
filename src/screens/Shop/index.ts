export { Shop } from './Shop'
