export { PasswordInput } from './PasswordInput'
