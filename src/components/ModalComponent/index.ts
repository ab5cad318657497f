export { ModalComponent, ModalComponentBase, type ModalComponentProps } from './ModalComponent'
