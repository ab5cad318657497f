import { useState } from 'react'
import { Image, StyleSheet, TextInput, View } from 'react-native'
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated'
import { Button, ButtonType, Touchable } from '@/components'
import { translate } from '@/i18n'
import { scaleText } from '@/platform/textSize'
import { colors, iconRegistry, spacing, textStyle, timing, typography } from '@/theme'
import { ResetModal } from './ResetModal'

type Props = {
  disabled: boolean
  hasHistory: boolean
  onFocus: () => void
  onSubmit: (text: string) => void
  onReset: () => void
}

/** Of the letters, with the shopper's text size: more does not fit the bar */
const kMostGrowth = 1.3

/** The bar in which the shopper asks, or starts over. */
export function ChatInput({ disabled, hasHistory, onFocus, onSubmit, onReset }: Props) {
  const [text, setText] = useState('')
  const [isFocused, setIsFocused] = useState(false)
  const canSend = !disabled && text !== ''
  const placeholder = translate(
    hasHistory ? 'shoppingAssistant.placeholderFollowUpQuestion' : 'shoppingAssistant.placeholderTypeHere',
  )
  const send = () => {
    if (!canSend) return
    onSubmit(text)
    setText('')
  }
  return (
    <View style={$chatInput.bar}>
      <ResetButton disabled={disabled || !hasHistory} onReset={onReset} />
      <View style={[$chatInput.field, isFocused && $chatInput.focused]}>
        <TextInput
          accessibilityLabel={placeholder}
          accessibilityHint={text ? placeholder : undefined} // a phone reads out what was typed in place of the name
          aria-disabled={disabled}
          editable={!disabled}
          maxFontSizeMultiplier={kMostGrowth}
          placeholder={placeholder}
          placeholderTextColor={colors.textSecondary}
          returnKeyType="go"
          underlineColorAndroid="transparent"
          value={text}
          onChangeText={setText}
          onFocus={() => {
            setIsFocused(true)
            onFocus()
          }}
          onBlur={() => setIsFocused(false)}
          onSubmitEditing={send}
          style={scaleText($chatInput.input, { maxFontSizeMultiplier: kMostGrowth })}
        />
        <Button
          accessibilityTx="a11y.search.submitChat"
          customIcon={iconRegistry.arrowBack}
          disabled={!canSend}
          disabledType={ButtonType.empty}
          hitSlop="auto"
          onPress={send}
          iconStyle={$chatInput.arrow}
          style={$chatInput.send}
        />
      </View>
    </View>
  )
}

function ResetButton({ disabled, onReset }: Pick<Props, 'disabled' | 'onReset'>) {
  const [isAsking, setIsAsking] = useState(false)
  const [turns, setTurns] = useState(0)
  const $turn = useAnimatedStyle(() => ({
    transform: [{ rotate: withTiming(`${turns * -360}deg`, { duration: timing.medium }) }],
  }))
  const reset = () => {
    setTurns(turns + 1)
    onReset()
  }
  return (
    <>
      <Touchable
        accessibilityLabel={translate('shoppingAssistant.resetAlertTitle')}
        activeOpacity={0.5}
        disabled={disabled}
        onPress={() => setIsAsking(true)}
        style={$chatInput.reset}
      >
        <Animated.View style={$turn}>
          <Image
            source={iconRegistry.refresh}
            style={[$chatInput.resetIcon, disabled && $chatInput.inactive]}
          />
        </Animated.View>
      </Touchable>
      <ResetModal visible={isAsking} close={() => setIsAsking(false)} onReset={reset} />
    </>
  )
}

const outlined = {
  height: 48,
  alignItems: 'center',
  borderWidth: 1,
  borderColor: colors.bordersPrimary,
} as const

const $chatInput = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.extraSmall,
    height: 72,
    paddingHorizontal: spacing.medium,
    borderTopWidth: 1,
    borderTopColor: colors.separatorPrimary,
  },
  reset: { ...outlined, width: 48, borderRadius: 24, justifyContent: 'center' },
  resetIcon: { width: 20, height: 20 },
  inactive: { tintColor: colors.textInactive },
  field: { ...outlined, flex: 1, flexDirection: 'row', borderRadius: 4 },
  focused: { borderColor: colors.bordersActive },
  input: {
    ...typography.bodySm,
    ...textStyle.primary,
    flex: 1,
    alignSelf: 'stretch',
    minWidth: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
    paddingVertical: 0,
    paddingHorizontal: spacing.small,
  },
  send: { width: 36, minHeight: 36, marginRight: 5 },
  arrow: { width: 20, height: 20, transform: [{ rotate: '90deg' }] },
})
