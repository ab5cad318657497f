import type { ComponentProps } from 'react'
import { Touchable } from '@/components'
import { controls } from '@/platform/controls'
import type { QuizCardProps } from './types'

type Props = QuizCardProps & Pick<ComponentProps<typeof Touchable>, 'children' | 'hitSlop' | 'style'>

/** The pressable frame of an option, which tells a screen reader whether it is chosen. */
export const OptionButton = ({ item, selected, onPress, ...frame }: Props) => (
  <Touchable
    {...frame}
    accessibilityLabel={item.label || item.value}
    {...controls.selectedState(selected)}
    onPress={() => onPress(item.value)}
  />
)
