export { crash } from './crash'
