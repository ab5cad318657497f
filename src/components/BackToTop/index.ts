export { BackToTopComponent } from './BackToTopComponent'
