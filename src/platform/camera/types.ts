import type { ComponentType, Ref } from 'react'

/** A JPEG that is small enough to be sent: at most 500 pixels wide. */
export type Photo = {
  /** Its bytes, without a data prefix */
  base64: string
  /** Its whole content as an address, for showing it */
  uri: string
}

export type CameraHandle = { takePhoto(): Promise<Photo> }

export type CameraPreviewProps = {
  ref?: Ref<CameraHandle>
  /** Off: the camera rests until it is turned on again. */
  isActive: boolean
  /** The device has no camera that can be used. */
  onUnavailable: () => void
}

/** What the camera at the back of the device sees. It fills its parent. */
export type CameraPreviewComponent = ComponentType<CameraPreviewProps>
