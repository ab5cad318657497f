export { Stepper } from './Stepper'
