/*
 * Shows the chosen label in a toggle that opens a modal list. A choice goes to the form through
 * onChangeField and is also kept here as an index into items, from which the toggle takes its
 * label. The list marks its entry by selectedValue instead. A list with a single item is chosen
 * without the user.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  ScrollView,
  type StyleProp,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { translate } from '@/i18n'
import { iconRegistry } from '@/theme/generated/pictures'
import { ModalComponent } from '../ModalComponent'
import { SelectableList } from '../SelectableList'
import { Text } from '../Text'
import { Touchable } from '../Touchable'
import { $picker } from './styles'

type Props = {
  /**
   * Values serve as ids in the list, so they have to be unique for a tap to find its own item.
   */
  items: readonly { label: string; value: string }[]
  selectedValue?: string | null
  formFieldName: string
  onChangeField: (fieldName: string, value: string) => void
  title?: string
  required?: boolean
  requiredSymbol?: string
  errorsMessage?: string
  touched?: boolean
  errorIcon?: ImageSourcePropType
  /**
   * A result of null or undefined falls back to the arrow.
   */
  renderToggleIcon?: () => ReactNode
  /**
   * The caller's styles follow the built-in ones and so win over them; the error variants come
   * last and apply only while an error shows.
   */
  containerStyles?: StyleProp<ViewStyle>
  titleStyles?: StyleProp<TextStyle>
  titleErrorStyles?: StyleProp<TextStyle>
  requiredSymbolStyles?: StyleProp<TextStyle>
  requiredSymbolErrorStyles?: StyleProp<TextStyle>
  toggleContainerStyles?: StyleProp<ViewStyle>
  toggleContainerErrorStyles?: StyleProp<ViewStyle>
  selectedValueStyles?: StyleProp<TextStyle>
  errorContainerStyles?: StyleProp<ViewStyle>
  errorIconStyle?: StyleProp<ImageStyle>
  errorMessageStyle?: StyleProp<TextStyle>
}

/**
 * The modal's height is reckoned from the item count, not measured: 4 items give 4 * 50 + 64 =
 * 264.
 */
const kRowHeight = 50
const kRoomAround = 64

/** A form field for one value out of a short list. */
export function FormPicker({
  items,
  selectedValue,
  formFieldName,
  onChangeField,
  title,
  required,
  requiredSymbol = translate('form.requiredSymbol'),
  errorsMessage,
  touched,
  errorIcon = iconRegistry.error,
  renderToggleIcon,
  ...styles
}: Props) {
  const [open, setOpen] = useState(false)
  // Read from selectedValue on the first render; after that choose sets it. Without a match it is
  // -1, which leaves the toggle without a label.
  const [position, setPosition] = useState(() => items.findLastIndex(({ value }) => value === selectedValue))
  // An empty message counts as no error, and a message waits until the field was touched.
  const hasError = Boolean(errorsMessage && touched)

  const choose = (index: number) => {
    // An index outside the list, such as -1, writes an empty string to the form.
    onChangeField(formFieldName, items[index]?.value ?? '')
    setPosition(index)
  }
  // As an effect event it sees the latest props and callbacks without making the effect run again
  // when they change.
  const chooseTheOnlyOne = useEffectEvent(() => items.length === 1 && choose(0))
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new list may leave a single choice
  useEffect(() => {
    // The effect runs on mount and whenever items is a new array, even with equal content. A
    // caller with a single item should keep the array stable, or onChangeField is called again on
    // each such render. The braces drop the returned false, since an effect may return nothing but
    // a cleanup function.
    chooseTheOnlyOne()
  }, [items])

  return (
    <View style={[$picker.container, styles.containerStyles]}>
      {title ? (
        <View style={$picker.titleRow}>
          {required && (
            <Text
              text={requiredSymbol}
              style={[
                $picker.requiredSymbol,
                styles.requiredSymbolStyles,
                hasError && [$picker.errorText, styles.requiredSymbolErrorStyles],
              ]}
            />
          )}
          <Text
            text={title}
            style={[
              $picker.title,
              styles.titleStyles,
              hasError && [$picker.errorText, styles.titleErrorStyles],
            ]}
          />
        </View>
      ) : null}
      <Touchable
        accessibilityLabel={title}
        onPress={() => setOpen(true)}
        style={[
          $picker.toggle,
          styles.toggleContainerStyles,
          hasError && [$picker.toggleError, styles.toggleContainerErrorStyles],
        ]}
      >
        <Text text={items[position]?.label} style={[$picker.selectedValue, styles.selectedValueStyles]} />
        {renderToggleIcon?.() ?? <Image source={iconRegistry.arrowDown} style={$picker.toggleIcon} />}
      </Touchable>
      {hasError && (
        <View style={[$picker.errorRow, styles.errorContainerStyles]}>
          <Image source={errorIcon} resizeMode="contain" style={[$picker.errorIcon, styles.errorIconStyle]} />
          <Text
            announced
            type="captionSm"
            text={errorsMessage}
            style={[$picker.errorText, styles.errorMessageStyle]}
          />
        </View>
      )}
      <ModalComponent
        visible={open}
        withRoundCorners
        topBarWithSeparator
        height={items.length * kRowHeight + kRoomAround}
        onRequestClose={() => setOpen(false)}
      >
        <ScrollView>
          <SelectableList
            items={items.map(({ label, value }) => ({ id: value, title: label }))}
            selectedId={selectedValue ?? undefined}
            onChange={({ id }) => {
              // The list reports an id, and choose needs an index: with values S, M and L, a tap
              // on M gives 1, and the form receives M.
              choose(items.findIndex(({ value }) => value === id))
              // Closes on a tap on the current entry too, if the list reports it.
              setOpen(false)
            }}
          />
        </ScrollView>
      </ModalComponent>
    </View>
  )
}
