export { SignInOptionsModal } from './SignInOptionsModal'
