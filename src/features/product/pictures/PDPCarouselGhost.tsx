/*
 * Two still placeholders in the carousel's row, each as wide as one of its pages: at 1.2 pages per
 * window, the second runs past the edge.
 */
import { Ghost, GhostChild } from '@/components/Ghost'
import { useAppSize } from '@/platform/appSize'
import { utilityStyles } from '@/theme/layout'
import { kPictureGap, kPicturesPerPage } from './styles'

export function PDPCarouselGhost({ height }: { height: number }) {
  const window = useAppSize()
  const width = window.width / kPicturesPerPage - kPictureGap
  return (
    <Ghost disableAnimation height={height} gap={kPictureGap} containerStyle={utilityStyles.row}>
      <GhostChild height={height} width={width} />
      <GhostChild height={height} width={width} />
    </Ghost>
  )
}
