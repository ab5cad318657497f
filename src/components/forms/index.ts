export { type FormErrors, useForm } from './useForm'
