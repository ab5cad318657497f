import { Asset } from 'expo-asset'
import { imageAssets } from '@/theme/generated/pictures'
import { photoUriToBase64 } from '@/utils/imageSize'

const preset = (image: (typeof imageAssets)[keyof typeof imageAssets]) => ({
  image,
  /** The same picture, as the search by photo takes it. */
  async encode() {
    const { localUri, uri } = await Asset.fromModule(image).downloadAsync()
    return photoUriToBase64(localUri ?? uri)
  },
})

/** Photos to try the search with. */
export const kImageSearchPresets = [
  preset(imageAssets.imageSearchBlouse),
  preset(imageAssets.imageSearchJacket),
  preset(imageAssets.imageSearchWatch),
  preset(imageAssets.imageSearchDress),
  preset(imageAssets.imageSearchBag),
  preset(imageAssets.imageSearchShirt),
]
