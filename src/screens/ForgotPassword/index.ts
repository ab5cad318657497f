export { ForgotPassword } from './ForgotPassword'
