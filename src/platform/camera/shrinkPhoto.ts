import { ImageManipulator, SaveFormat } from 'expo-image-manipulator'
import { discardFile } from './discardFile'
import type { Photo } from './types'

const kMaxWidth = 500
const kQuality = 0.8

/** Makes a photo of any size and kind ready for the search. No file of it stays on the device. */
export async function shrinkPhoto(address: string): Promise<Photo> {
  try {
    const photo = await ImageManipulator.manipulate(address, { maxWidth: kMaxWidth }).renderAsync()
    const { base64, uri } = await photo.saveAsync({
      format: SaveFormat.JPEG,
      compress: kQuality,
      base64: true,
    })
    discardFile(uri)
    if (!base64) throw new Error('The photo has no content')
    return { base64, uri: `data:image/jpeg;base64,${base64}` }
  } finally {
    discardFile(address)
  }
}
