import { StyleSheet } from 'react-native'
import { Icon } from '@/components/Icon'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'

type Props = { title?: string; accessibilityLabel: string; onPress: () => void; leadsOn?: boolean }

/** A choice in a list of filters; one that leads on has its own list. */
export const FilterRow = ({ title, accessibilityLabel, onPress, leadsOn }: Props) => (
  <Touchable accessibilityLabel={accessibilityLabel} onPress={onPress} style={$filterRow.row}>
    <Text text={title} style={$filterRow.title} />
    {leadsOn && <Icon icon="chevronAccordion" size={16} />}
  </Touchable>
)

const $filterRow = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.medium,
    paddingVertical: spacing.medium,
    marginHorizontal: spacing.large,
    borderBottomWidth: 1,
    borderBottomColor: colors.separatorPrimary,
  },
  title: { flexShrink: 1 },
})
