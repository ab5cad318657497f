export { CameraModal } from './CameraModal'
