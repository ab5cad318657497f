export { CameraPreview } from './CameraPreview'
export { shrinkPhoto } from './shrinkPhoto'
export type { CameraHandle, Photo } from './types'
