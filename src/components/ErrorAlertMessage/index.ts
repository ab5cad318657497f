export { ErrorAlertMessage } from './ErrorAlertMessage'
