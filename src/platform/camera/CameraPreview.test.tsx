import { act, render } from '@testing-library/react-native'
import { CameraView } from 'expo-camera'
import { ImageManipulator } from 'expo-image-manipulator'
import { type ComponentProps, createRef } from 'react'
import { type CameraHandle, CameraPreview } from '.'

let view: ComponentProps<typeof CameraView>
const mockTakePicture = jest.fn(async () => ({ uri: 'file:///large.jpg' }))
const mockDeleted: string[] = []

jest.mock('expo-camera', () => ({ CameraView: jest.fn() }))
jest.mock('expo-file-system/legacy', () => ({
  deleteAsync: async (address: string) => mockDeleted.push(address),
}))
jest.mock('expo-image-manipulator', () => ({
  ImageManipulator: { manipulate: jest.fn() },
  SaveFormat: { JPEG: 'jpeg' },
}))
jest.mocked(CameraView as unknown as (props: any) => null).mockImplementation(({ ref, ...props }) => {
  ref.current = { takePictureAsync: mockTakePicture }
  view = props
  return null
})

async function show(onUnavailable = jest.fn()) {
  const camera = createRef<CameraHandle>()
  await render(<CameraPreview ref={camera} isActive onUnavailable={onUnavailable} />)
  return { camera, onUnavailable }
}

test('a photo waits for the camera, comes out small and leaves no file behind', async () => {
  const saveAsync = jest.fn(async () => ({ base64: 'cGhvdG8=', uri: 'file:///small.jpg' }))
  const renderAsync = async () => ({ saveAsync })
  jest.mocked(ImageManipulator.manipulate).mockReturnValue({ renderAsync } as any)

  const { camera } = await show()
  const photo = camera.current?.takePhoto()
  await act(async () => undefined)
  expect(mockTakePicture).not.toHaveBeenCalled()

  view.onCameraReady?.()
  expect(await photo).toEqual({ base64: 'cGhvdG8=', uri: 'data:image/jpeg;base64,cGhvdG8=' })
  expect(mockDeleted.sort()).toEqual(['file:///large.jpg', 'file:///small.jpg'])
  expect(ImageManipulator.manipulate).toHaveBeenCalledWith('file:///large.jpg', { maxWidth: 500 })
  expect(saveAsync).toHaveBeenCalledWith({ format: 'jpeg', compress: 0.8, base64: true })
})

test('a device without a camera says so, also to those who wait for a photo', async () => {
  const { camera, onUnavailable } = await show()
  const photo = camera.current?.takePhoto()
  view.onMountError?.({ message: 'There is no camera' })
  await expect(photo).rejects.toThrow('There is no camera')
  expect(onUnavailable).toHaveBeenCalled()
})
