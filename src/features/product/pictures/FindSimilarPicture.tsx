import { FeatureFlagKey, useFeatureFlag } from '@/analytics'
import { useFindSimilarNavigator } from '@/navigation/openers'
import { iconRegistry } from '@/theme/generated/pictures'
import { typography } from '@/theme/typography'
import type { ImageRef, ImageSearchQuery } from '@/types'
import { ContainerKeys, getStorageItem, setStorageItem } from '@/utils/containers'
import { photoUriToBase64, specifyImageUriSize } from '@/utils/imageSize'
import { FindSimilarButton } from '../tile/FindSimilarButton'
import { $pdpCarousel, kFindSimilarTextWidthClosed, kFindSimilarTextWidthOpen } from './styles'

/** Enough to recognize the goods */
const kSearchWidth = 100

/** Searches for goods that look like the picture in view. */
export function FindSimilarPicture({ getPicture }: { getPicture: () => ImageRef | undefined }) {
  const asModal = useFeatureFlag(FeatureFlagKey.SHOW_FIND_SIMILAR_MODAL, true)
  const findSimilar = useFindSimilarNavigator(true, asModal)

  const search = () => {
    const uri = getPicture()?.uri
    if (uri) findSimilar(pictureQuery(uri))
  }
  return (
    <FindSimilarButton
      icon={iconRegistry.searchLens}
      diameter={kFindSimilarTextWidthClosed}
      textWidthOpen={kFindSimilarTextWidthOpen}
      padding={12}
      textStyle={typography.bodySm}
      iconStyle={$pdpCarousel.findSimilarPicture}
      containerStyle={$pdpCarousel.findSimilar}
      onPress={search}
      checkShouldAnimate={async () => !(await getStorageItem<boolean>(ContainerKeys.HasSeenFindSimilarHint))}
      onDidAnimateHint={() => setStorageItem(ContainerKeys.HasSeenFindSimilarHint, true)}
    />
  )
}

const pictureQuery = async (uri: string): Promise<ImageSearchQuery> => ({
  base64Image: await photoUriToBase64(uri, kSearchWidth),
  imagePreview: { uri: specifyImageUriSize(uri, { width: kSearchWidth }) },
})
