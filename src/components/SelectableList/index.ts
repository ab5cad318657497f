export { SelectableList } from './SelectableList'
