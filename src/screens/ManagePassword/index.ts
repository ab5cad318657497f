export { ManagePassword } from './ManagePassword'
