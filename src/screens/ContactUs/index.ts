export { ContactUs } from './ContactUs'
