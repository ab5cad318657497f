import { Image, type ImageProps } from 'react-native'
import { useAutoImage } from './useAutoImage'

/** A remote picture that takes its size from itself, within the given limits. */
export function AutoImage({
  maxWidth,
  maxHeight,
  ...rest
}: ImageProps & { maxWidth?: number; maxHeight?: number }) {
  const [width, height] = useAutoImage(rest.source, [maxWidth, maxHeight])
  return <Image {...rest} style={[{ width, height }, rest.style]} />
}
