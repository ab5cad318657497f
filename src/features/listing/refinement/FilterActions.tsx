import { StyleSheet, View } from 'react-native'
import { Button } from '@/components/Button'
import { spacing } from '@/theme/layout'
import { ClearButton } from './ClearButton'

type Props = {
  onApply: () => void
  /** Without it there is nothing to clear. */
  onClear?: () => void
  applyDisabled?: boolean
  clearDisabled?: boolean
}

/** The two buttons at the end of a filter. */
export const FilterActions = ({ onApply, onClear, applyDisabled, clearDisabled }: Props) => (
  <View style={$filterActions.container}>
    <Button tx="filter.apply" disabled={applyDisabled} onPress={onApply} />
    {onClear && <ClearButton disabled={clearDisabled} onPress={onClear} />}
  </View>
)

const $filterActions = StyleSheet.create({
  container: { gap: spacing.medium, paddingHorizontal: spacing.large, paddingVertical: spacing.medium },
})
