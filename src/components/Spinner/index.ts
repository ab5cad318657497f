export { Spinner, SpinnerColorType } from './Spinner'
