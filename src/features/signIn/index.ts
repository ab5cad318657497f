export { ForgotPasswordComponent } from './ForgotPasswordComponent'
export { JoinNowComponent } from './JoinNowComponent'
export { PasswordAcceptance } from './PasswordAcceptance'
export { SignInForm } from './SignInForm'
