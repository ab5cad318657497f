import { Text } from '@/components'
import type { TextAlignment } from '@/types'
import { useLandingTheme } from '../LandingContext'
import { $landingBlock } from './styles'

export function BlockTitle({ title, alignment }: { title?: string; alignment: TextAlignment }) {
  const { $pageColor } = useLandingTheme()
  return (
    <Text
      type="subtitleSemiBold"
      accessibilityRole={title ? 'header' : undefined}
      text={title}
      style={[$landingBlock.inset, $landingBlock.title, alignment, $pageColor]}
    />
  )
}
