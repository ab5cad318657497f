import { launchImageLibraryAsync } from 'expo-image-picker'
import { type Photo, shrinkPhoto } from '../camera'

/** Lets the shopper choose one photo of the device. Nothing comes back when none is chosen. */
export async function pickPhoto(): Promise<Photo | undefined> {
  const { assets } = await launchImageLibraryAsync({ mediaTypes: ['images'] })
  return assets?.[0] && shrinkPhoto(assets[0].uri)
}
