/*
 * Lays out a settings row with an optional title and a switch. The value comes from the caller and
 * changes go straight back through onPress, so the row holds no state.
 */
import { StyleSheet, View } from 'react-native'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'
import { isIOS } from '@/utils/platform'
import { Switch } from '../Switch'
import { Text } from '../Text'

type Props = { title?: string; value?: boolean; onPress?: (value: boolean) => void }

/**
 * The title also names the switch for screen readers; an empty one draws no text.
 */
export const CompactToggle = ({ title, value, onPress }: Props) => (
  <View style={$compactToggle.toggleContainer}>
    {title ? <Text type="bodySmMedium" text={title} /> : null}
    <Switch
      accessibilityLabel={title}
      value={value}
      onValueChange={onPress}
      style={isIOS ? $compactToggle.toggleIOSStyles : $compactToggle.toggleContainerStyle}
    />
  </View>
)

/**
 * Scaling to 0.6 shrinks the drawing of the iOS switch but not the space it takes in the row.
 */
const $compactToggle = StyleSheet.create({
  toggleContainer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-start',
    padding: spacing.medium,
    borderBottomWidth: 1,
    borderBottomColor: colors.separatorPrimary,
    backgroundColor: colors.systemBackgroundPrimary,
  },
  toggleIOSStyles: { transform: [{ scaleX: 0.6 }, { scaleY: 0.6 }] },
  toggleContainerStyle: { marginLeft: spacing.extraSmall },
})
