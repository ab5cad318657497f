/*
 * Lays out a wrapping group of pills in a scroll view, leaving the selection to the caller.
 */
import { ScrollView } from 'react-native'
import { Pill, type PillProps } from './Pill'
import { $pillSelector } from './styles'

type Props = {
  /**
   * `value` serves only as the React key and so must be unique; two pills with the same title
   * would be selected together.
   */
  pills: readonly { title: string; value: string }[]
  /** By their titles, as the presses are reported. */
  selectedPills: readonly string[]
  onPillPress?: PillProps['onPillPress']
}

export const PillSelector = ({ pills, selectedPills, onPillPress }: Props) => (
  <ScrollView keyboardShouldPersistTaps="always" contentContainerStyle={$pillSelector.pills}>
    {pills.map(({ title, value }) => (
      <Pill
        key={value}
        label={title}
        value={title}
        selected={selectedPills.includes(title)}
        onPillPress={onPillPress}
        styleContainer={$pillSelector.pillInRow}
      />
    ))}
  </ScrollView>
)
