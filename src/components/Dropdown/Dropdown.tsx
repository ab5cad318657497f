import { useEffect, useEffectEvent, useState } from 'react'
import { Image, View } from 'react-native'
import { iconRegistry } from '@/theme/generated/pictures'
import { Text } from '../Text'
import { FloatingTitle, textInputStyles, useFieldHeight } from '../TextInput'
import { Touchable } from '../Touchable'
import { $dropdown } from './styles'

export type DropdownOption<Value = any> = { value: Value; label: string }

type Props<Value> = {
  options: DropdownOption<Value>[]
  value?: Value
  placeholder?: string
  title?: string
  required?: boolean
  /** Of several only the first is shown, and none before the field was touched. */
  errorsMessage?: string | string[]
  touched?: boolean
  disabled?: boolean
  formFieldName?: string
  onChangeField?: (field: string, value: Value | '') => void
}

/**
 * A field with a list of choices. It draws its parts into the caller's container, in which the field comes first;
 * the open list moves down what follows, so that no field can lie over it.
 */
export function Dropdown<Value>({
  options,
  value,
  placeholder,
  title,
  required,
  errorsMessage,
  touched,
  disabled,
  formFieldName = '',
  onChangeField,
}: Props<Value>) {
  const [open, setOpen] = useState(false)
  const height = useFieldHeight()
  const selected = options.find((option) => option.value === value)
  const isEmpty = !selected?.value
  const [error] = touched ? [errorsMessage].flat() : []

  const choose = (option: DropdownOption<Value>) => {
    onChangeField?.(formFieldName, option.value)
    setOpen(false)
  }

  // A value that is no choice does not stay in the form.
  const clearUnknown = useEffectEvent(() => {
    if (isEmpty) onChangeField?.(formFieldName, '')
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: they say when to look again
  useEffect(() => clearUnknown(), [formFieldName, selected?.value])

  return (
    <>
      <Touchable
        aria-expanded={open}
        style={[$dropdown.container, { height }, !!error && textInputStyles.errorBorder]}
        onPress={() => !disabled && setOpen(!open)}
      >
        <Text style={$dropdown.label} numberOfLines={1} text={selected ? selected.label : placeholder} />
        {!disabled && <Image source={iconRegistry.arrowDown} />}
      </Touchable>
      {title && selected && (
        <FloatingTitle
          text={required ? `${title}*` : title}
          floating={!isEmpty}
          style={!!error && textInputStyles.errorText}
        />
      )}
      {open && (
        <View style={$dropdown.listContainer}>
          {options.map((option) => (
            <Touchable key={String(option.value)} style={$dropdown.option} onPress={() => choose(option)}>
              <Text type="bodySm" text={option.label} />
            </Touchable>
          ))}
        </View>
      )}
      {error && (
        <View style={$dropdown.errorContainer}>
          <Text
            announced
            type="captionSm"
            style={[$dropdown.errorMessage, textInputStyles.errorText]}
            text={error}
          />
        </View>
      )}
    </>
  )
}
