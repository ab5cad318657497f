import { Image, View } from 'react-native'
import { Text, Touchable } from '@/components'
import type { EditablePreferenceStep, StepSelections } from '@/features/quiz'
import { iconRegistry } from '@/theme'
import { $shoppingPreferences } from './styles'

export type ShoppingPrefsListProps = {
  editData: EditablePreferenceStep[]
  onPressEdit: (selections: StepSelections, stepIndex: number) => void
}

export const ShoppingPrefsList = ({ editData, onPressEdit }: ShoppingPrefsListProps) =>
  editData.map(
    (step, index) =>
      step.hasQuestions && (
        <Step key={index} {...step} onPress={() => onPressEdit(step.preferences, index)} />
      ),
  )

const kActions = {
  edit: { icon: iconRegistry.edit, tx: 'shoppingPreferences.edit' },
  add: { icon: iconRegistry.plus, tx: 'shoppingPreferences.add' },
} as const

function Step({ title, preferenceValues, onPress }: EditablePreferenceStep & { onPress: () => void }) {
  const { titles, values } = preferenceValues
  const action = values.length > 0 ? kActions.edit : kActions.add
  return (
    <View style={$shoppingPreferences.step}>
      <View style={$shoppingPreferences.stepTitleRow}>
        <Text type="bodyMedium" text={title ?? ''} style={$shoppingPreferences.shrinking} />
        <Touchable
          accessibilityHint={title ?? undefined}
          hitSlop="auto"
          onPress={onPress}
          style={$shoppingPreferences.action}
        >
          <Image source={action.icon} resizeMode="contain" style={$shoppingPreferences.actionIcon} />
          <Text type="bodySm" tx={action.tx} />
        </Touchable>
      </View>
      {values.map((value, index) => (
        <Text key={index} secondary style={$shoppingPreferences.answer}>
          {titles[index] ? <Text type="bodyMedium" secondary text={`${titles[index]}: `} /> : null}
          <Text secondary text={value} />
        </Text>
      ))}
    </View>
  )
}
