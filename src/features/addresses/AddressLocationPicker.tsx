import { type ComponentRef, useEffect, useRef } from 'react'
import { Image, ScrollView, View } from 'react-native'
import { ModalComponent } from '@/components/ModalComponent'
import { SelectableList } from '@/components/SelectableList'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { translate } from '@/i18n'
import { iconRegistry } from '@/theme/generated/pictures'
import { stateCodes } from '@/utils/states'
import {
  $addressLocationPicker as $picker,
  kLocationBarHeight,
  kLocationRowHeight,
  kLocationSheetHeight,
} from './styles'

type Props = {
  visible: boolean
  selectedValue: string
  onChange: (stateCode: string) => void
  onClose: () => void
}

const kStates = stateCodes.map(({ stateCode, state }) => ({ id: stateCode, title: state }))

/** The sheet in which the state is chosen. A choice counts at once. */
export const AddressLocationPicker = ({ visible, ...choice }: Props) => (
  <ModalComponent
    visible={visible}
    height={kLocationSheetHeight}
    withRoundCorners
    onRequestClose={choice.onClose}
  >
    <StateChoice {...choice} />
  </ModalComponent>
)

/** How far the list is scrolled when a row stands in its middle. */
const offsetOf = (position: number) =>
  Math.max((position + 0.5) * kLocationRowHeight - (kLocationSheetHeight - kLocationBarHeight) / 2, 0)

function StateChoice({ selectedValue, onChange, onClose }: Omit<Props, 'visible'>) {
  const list = useRef<ComponentRef<typeof ScrollView>>(null)
  const position = kStates.findIndex(({ id }) => id === selectedValue)
  useEffect(() => list.current?.scrollTo({ y: offsetOf(position) }), [position])

  const title = translate('addressForm.inputTitles.state')
  const arrows = [
    { label: translate('a11y.ui.prevItem', { title }), target: kStates[position - 1], $turn: $picker.up },
    // While nothing is chosen, the list counts as standing on its first entry.
    { label: translate('a11y.ui.nextItem', { title }), target: kStates[Math.max(position, 0) + 1] },
  ]
  return (
    <>
      <View style={$picker.bar}>
        {arrows.map(({ label, target, $turn }) => (
          <Touchable
            key={label}
            accessibilityLabel={label}
            activeOpacity={0.5}
            disabled={!target}
            onPress={() => target && onChange(target.id)}
            style={$picker.arrow}
          >
            <Image source={iconRegistry.chevronDown} style={[$turn, !target && $picker.dimmed]} />
          </Touchable>
        ))}
        <Touchable onPress={() => onClose()} style={$picker.done}>
          <Text type="bodyMedium" tx="common.done" />
        </Touchable>
      </View>
      <ScrollView
        ref={list}
        onContentSizeChange={() => list.current?.scrollTo({ y: offsetOf(position), animated: false })}
      >
        <SelectableList
          items={kStates}
          selectedId={selectedValue}
          itemProps={{ style: $picker.row }}
          onChange={({ id }) => onChange(id)}
        />
      </ScrollView>
    </>
  )
}
