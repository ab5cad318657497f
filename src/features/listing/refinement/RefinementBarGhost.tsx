import { View } from 'react-native'
import { Ghost, GhostChild } from '@/components/Ghost'
import { useAppSize } from '@/platform/appSize'
import { spacing } from '@/theme/layout'
import { $refinementBar, kRefinementBarHeight, kRefinementPaddingVertical } from './styles'

/** Stands in for the bar while a filtered listing loads. */
export function RefinementBarGhost({ isColorSearch }: { isColorSearch?: boolean }) {
  const { width } = useAppSize()
  return (
    <View style={$refinementBar.container}>
      <Ghost
        height={kRefinementBarHeight}
        containerStyle={[$refinementBar.content, isColorSearch && $refinementBar.afterColor]}
      >
        <GhostChild
          height={kRefinementBarHeight - 2 * kRefinementPaddingVertical}
          width={width - spacing.medium}
        />
      </Ghost>
    </View>
  )
}
