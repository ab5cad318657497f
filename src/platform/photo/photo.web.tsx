import type { CSSProperties, SyntheticEvent } from 'react'
import { StyleSheet } from 'react-native'
import { watchSight } from './sight'
import type { Photo as PhotoComponent, PrefetchPhoto } from './types'
import { useAttempts } from './useAttempts'

/** The browser's own element: long lists draw hundreds of photos, and the library's component costs several drawings each. */
export const Photo: PhotoComponent = ({
  uri,
  alt = '',
  contentFit = 'cover',
  fadeDuration = 100,
  onLoad,
  onError,
  style,
}) => {
  const { attempt, fail, isLost, retry } = useAttempts(uri, onError)
  return (
    <img
      key={`${attempt} ${uri}`}
      ref={isLost ? (image) => watchSight(image as never, retry) : showIfThere}
      // A browser has few connections to a host: answers of the services go first.
      fetchPriority="low"
      src={uri}
      alt={alt}
      draggable={false}
      onLoad={(event) => {
        show(event)
        onLoad?.()
      }}
      onError={fail}
      style={{
        ...photo,
        objectFit: contentFit,
        transition: `opacity ${fadeDuration}ms`,
        ...(StyleSheet.flatten(style) as CSSProperties),
      }}
    />
  )
}

// Straight to the element: a photo that has come changes nothing else.
const show = ({ currentTarget }: SyntheticEvent<HTMLImageElement>) => {
  currentTarget.style.opacity = '1'
}

/** One that the browser has at hand needs no fade. */
function showIfThere(image: HTMLImageElement | null) {
  if (image?.complete && image.naturalWidth > 0)
    Object.assign(image.style, { transition: 'none', opacity: '1' })
}

const photo = { display: 'block', width: '100%', height: '100%', opacity: 0 }

export const prefetchPhoto: PrefetchPhoto = (uri) =>
  new Promise((settle) => {
    Object.assign(new Image(), { onload: settle, onerror: settle, src: uri })
  })
