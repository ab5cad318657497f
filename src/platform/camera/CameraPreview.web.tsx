import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react'
import { shrinkPhoto } from './shrinkPhoto'
import type { CameraPreviewComponent } from './types'

// A computer's only camera looks at the person in front of it: better than none.
const kWanted: MediaStreamConstraints = {
  video: { facingMode: 'environment', width: { ideal: 1280 }, height: { ideal: 960 } },
}

const stop = (stream?: MediaStream) => {
  for (const track of stream?.getTracks() ?? []) track.stop()
}

export const CameraPreview: CameraPreviewComponent = ({ ref, isActive, onUnavailable }) => {
  const video = useRef<HTMLVideoElement>(null)
  const fail = useEffectEvent(onUnavailable)

  useEffect(() => {
    if (!isActive) return
    let isOver = false
    let stream: MediaStream | undefined
    const start = async () => {
      stream = await navigator.mediaDevices.getUserMedia(kWanted)
      if (isOver) stop(stream)
      else if (video.current) video.current.srcObject = stream
    }
    start().catch(() => fail())
    return () => {
      isOver = true
      stop(stream)
    }
  }, [isActive])

  useImperativeHandle(ref, () => ({ takePhoto: () => photoOf(video.current!) }), [])
  return (
    <video
      ref={video}
      autoPlay
      muted
      playsInline
      style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: 'cover' }}
    />
  )
}

async function photoOf(video: HTMLVideoElement) {
  // Until the camera has started, the browser shows a black picture.
  while (!video.currentTime) {
    await new Promise((resolve) => video.addEventListener('timeupdate', resolve, { once: true }))
  }
  const canvas = document.createElement('canvas')
  canvas.width = video.videoWidth
  canvas.height = video.videoHeight
  canvas.getContext('2d')?.drawImage(video, 0, 0)
  return shrinkPhoto(canvas.toDataURL())
}
