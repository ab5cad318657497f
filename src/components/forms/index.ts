export { type FormErrors, type FormField, type FormRefusal, useForm } from './useForm'
