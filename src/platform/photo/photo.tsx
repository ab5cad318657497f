import { Image } from 'expo-image'
import { Platform, View, type ViewStyle } from 'react-native'
import { watchSight } from './sight'
import type { Photo as PhotoComponent, PrefetchPhoto } from './types'
import { useAttempts } from './useAttempts'

// On Android the library has a limit of its own, 250 MiB, which cannot be set.
if (Platform.OS === 'ios') Image.configureCache({ maxDiskSize: 256 * 1024 * 1024 })

export const Photo: PhotoComponent = ({
  uri,
  alt,
  contentFit,
  fadeDuration = 100,
  onLoad,
  onError,
  style,
}) => {
  const { attempt, fail, isLost, retry } = useAttempts(uri, onError)
  if (isLost) {
    return (
      <View
        ref={(view) => watchSight(view!, retry)}
        accessibilityLabel={alt}
        style={[$photo, style as ViewStyle]}
      />
    )
  }
  return (
    <Image
      key={attempt}
      source={uri}
      recyclingKey={uri}
      alt={alt}
      contentFit={contentFit}
      // One that the phone has at hand needs no fade: the tiles of a list would flash.
      transition={{ duration: fadeDuration, skipOnCacheHit: 'memory' }}
      onLoad={onLoad}
      onError={fail}
      style={[$photo, style]}
    />
  )
}

const $photo = { width: '100%', height: '100%' } as const

export const prefetchPhoto: PrefetchPhoto = (uri) => Image.prefetch(uri)
