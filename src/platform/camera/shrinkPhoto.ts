import { ImageManipulator, SaveFormat } from 'expo-image-manipulator'
import type { Photo } from './types'

const kMaxWidth = 500
const kQuality = 0.8

/** Makes a photo of any size and kind ready for the search. */
export async function shrinkPhoto(address: string): Promise<Photo> {
  const photo = await ImageManipulator.manipulate(address, { maxWidth: kMaxWidth }).renderAsync()
  const { base64, uri } = await photo.saveAsync({
    format: SaveFormat.JPEG,
    compress: kQuality,
    base64: true,
  })
  if (!base64) throw new Error('The photo has no content')
  return { base64, uri }
}
