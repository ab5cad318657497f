import { encodedPictures } from '@/theme/generated/encodedPictures'
import { imageAssets } from '@/theme/generated/pictures'

const preset = (key: keyof typeof encodedPictures) => ({
  image: imageAssets[key],
  encoded: encodedPictures[key],
})

/** Photos to try the search with, each also as the search by photo takes it. */
export const kImageSearchPresets = [
  preset('imageSearchBlouse'),
  preset('imageSearchJacket'),
  preset('imageSearchWatch'),
  preset('imageSearchDress'),
  preset('imageSearchBag'),
  preset('imageSearchShirt'),
]
