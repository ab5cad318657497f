export { SectionHeader } from './SectionHeader'
