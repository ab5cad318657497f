import { StyleSheet, View } from 'react-native'
import { Text, Touchable } from '@/components'
import { spacing } from '@/theme'
import { $chat } from './styles'

type Props = { suggestions: string[]; onTapSuggestion: (text: string) => void }

/** Questions to begin with. */
export const Prompts = ({ suggestions, onTapSuggestion }: Props) => (
  <View style={[$chat.inset, $prompts.container]}>
    <Text
      type="bodyMedium"
      accessibilityRole="header"
      tx="shoppingAssistant.thingsCanHelp"
      style={$prompts.heading}
    />
    {suggestions.map((text, index) => (
      <Touchable key={index} onPress={() => onTapSuggestion(text)} style={$chat.pill}>
        <Text type="bodySm" text={text} />
      </Touchable>
    ))}
  </View>
)

const $prompts = StyleSheet.create({
  container: { gap: spacing.extraSmall },
  heading: { marginBottom: spacing.extraSmall },
})
