import { CameraView } from 'expo-camera'
import { useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import { shrinkPhoto } from './shrinkPhoto'
import type { CameraPreviewComponent } from './types'

/** The camera refuses to take photos until it says that it is ready. */
function createStart() {
  let onReady = () => {}
  let onFailure = (_error: Error) => {}
  const ready = new Promise<void>((resolve, reject) => {
    onReady = resolve
    onFailure = reject
  })
  // Nobody may be waiting for it.
  ready.catch(() => undefined)
  return { ready, onReady, onFailure }
}

export const CameraPreview: CameraPreviewComponent = ({ ref, isActive, onUnavailable }) => {
  const camera = useRef<CameraView>(null)
  const [start] = useState(createStart)

  useImperativeHandle(ref, () => ({
    async takePhoto() {
      await start.ready
      const photo = await camera.current?.takePictureAsync({ quality: 1 })
      if (!photo) throw new Error('The camera is gone')
      return shrinkPhoto(photo.uri)
    },
  }))
  return (
    <CameraView
      ref={camera}
      facing="back"
      active={isActive}
      animateShutter={false}
      onCameraReady={start.onReady}
      onMountError={({ message }) => {
        start.onFailure(new Error(message))
        onUnavailable()
      }}
      style={StyleSheet.absoluteFill}
    />
  )
}
