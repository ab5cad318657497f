import { useState } from 'react'
import { Analytics } from '@/analytics'
import { useCameraPermission, usePhotoLibraryPermission } from '@/features/permissions'
import { translate } from '@/i18n'
import { ModalName, ScreenName, useAppNavigation, useIsInView } from '@/navigation'
import { pickPhoto } from '@/platform/photoPicker'
import { ErrorType, type ImageSearchQuery, KvoError } from '@/types'
import { noop } from '@/utils/async'
import { reportError } from '@/utils/errors'
import { RESULTS } from '@/utils/permissions'
import { addToSearchHistory } from '@/utils/searchHistory'
import type { SamplePhoto } from './SearchableImageGrid'

/** Searches for what looks like a photo, wherever that comes from. */
export function usePhotoSearch() {
  const { push, showModal } = useAppNavigation()
  const [cameraStatus, askForCamera] = useCameraPermission()
  const [libraryStatus, askForLibrary] = usePhotoLibraryPermission()
  const isInView = useIsInView()
  const [lacksCamera, setLacksCamera] = useState(false)

  const showSimilar = (query: ImageSearchQuery) =>
    push(ScreenName.ProductIndex, { title: translate('screenTitles.searchWithPhoto'), query })

  const search = (query: ImageSearchQuery) => {
    Analytics.trackImageSearchUpload()
    showSimilar(query)
  }
  return {
    /** The shopper wanted to take a photo, and there is nothing to take it with. */
    lacksCamera,
    async searchWithSample({ image, encoded }: SamplePhoto) {
      const query = { base64Image: encoded, imagePreview: image }
      Analytics.trackImageSearchUpload()
      await addToSearchHistory({ title: translate('search.similarTo'), image: query }).catch(reportError)
      if (isInView()) showSimilar(query)
    },
    async takePhoto() {
      const status = cameraStatus === RESULTS.GRANTED ? cameraStatus : await askForCamera()
      setLacksCamera(status === RESULTS.UNAVAILABLE)
      if (status !== RESULTS.GRANTED) return
      const photo = await showModal(ModalName.Camera).catch(noop)
      if (photo) search({ base64Image: photo.base64Image, imagePreview: photo.imageResource })
    },
    async choosePhoto() {
      const mayOpen = (status: string) => status === RESULTS.GRANTED || status === RESULTS.LIMITED
      if (!mayOpen(libraryStatus) && !mayOpen(await askForLibrary())) return
      try {
        const photo = await pickPhoto()
        if (!photo || !isInView()) return
        search({ base64Image: photo.base64, imagePreview: { uri: photo.uri } })
      } catch (cause) {
        reportError(new KvoError('ImagePicker', { cause, type: ErrorType.IGNORED }))
      }
    },
  }
}
