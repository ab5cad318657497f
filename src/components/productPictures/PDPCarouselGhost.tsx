import { useWindowDimensions } from 'react-native'
import { utilityStyles } from '@/theme/layout'
import { Ghost, GhostChild } from '../Ghost'
import { kPictureGap, kPicturesPerPage } from './styles'

export function PDPCarouselGhost({ height }: { height: number }) {
  const window = useWindowDimensions()
  const width = window.width / kPicturesPerPage - kPictureGap
  return (
    <Ghost disableAnimation height={height} gap={kPictureGap} containerStyle={utilityStyles.row}>
      <GhostChild height={height} width={width} />
      <GhostChild height={height} width={width} />
    </Ghost>
  )
}
