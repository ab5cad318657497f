export { CompactToggle } from './CompactToggle'
