import { StyleSheet, View } from 'react-native'
import { Button, ButtonType, ErrorAlertMessage, ScreenWrapper, Text } from '@/components'
import { type TxKey, translate } from '@/i18n'
import { makeScreen } from '@/navigation'
import { kImageSearchPresets } from '@/services/partner/imageSearchPresets'
import { iconRegistry, spacing } from '@/theme'
import { SearchableImageGrid } from './SearchableImageGrid'
import { usePhotoSearch } from './usePhotoSearch'

const kLabels: TxKey[] = [
  'a11y.search.samplePhotos.blouse',
  'a11y.search.samplePhotos.jacket',
  'a11y.search.samplePhotos.watch',
  'a11y.search.samplePhotos.dress',
  'a11y.search.samplePhotos.bag',
  'a11y.search.samplePhotos.shirt',
]
const kSamples = kImageSearchPresets.map((preset, index) => ({ ...preset, labelTx: kLabels[index] }))

function SearchWithPhotoScreen() {
  const { lacksCamera, searchWithSample, takePhoto, choosePhoto } = usePhotoSearch()
  return (
    <ScreenWrapper contentContainerStyle={$searchWithPhoto.content}>
      <View style={$searchWithPhoto.block}>
        <Text type="bodySm" center tx="searchWithPhoto.searchWithPhotoBlurbPresets" />
        <SearchableImageGrid imagesWithEncodings={kSamples} onSearch={searchWithSample} />
      </View>
      <View style={$searchWithPhoto.block}>
        <Text center tx="searchWithPhoto.blurbUpload" />
        {lacksCamera && (
          <ErrorAlertMessage
            title={translate('searchWithPhoto.noCamera')}
            containerStyle={$searchWithPhoto.noCamera}
          />
        )}
        <Button tx="searchWithPhoto.cameraCTA" customIcon={iconRegistry.cameraWhite} onPress={takePhoto} />
        <Button
          type={ButtonType.secondary}
          tx="searchWithPhoto.photoLibraryCTA"
          customIcon={iconRegistry.imageGallery}
          onPress={choosePhoto}
        />
        <Text type="caption" center secondary tx="searchWithPhoto.disclaimer" />
      </View>
    </ScreenWrapper>
  )
}

const $searchWithPhoto = StyleSheet.create({
  content: {
    justifyContent: 'space-evenly',
    gap: spacing.medium,
    paddingHorizontal: spacing.medium,
    paddingVertical: spacing.medium,
  },
  noCamera: { marginHorizontal: 0 },
  block: { gap: spacing.medium },
})

export const SearchWithPhoto = makeScreen(SearchWithPhotoScreen)
