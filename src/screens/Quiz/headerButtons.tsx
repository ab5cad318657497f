import { Image, StyleSheet } from 'react-native'
import { Text, Touchable } from '@/components'
import { translate } from '@/i18n'
import { iconRegistry } from '@/theme'

export const QuizGoBack = ({ onPress, completed }: { onPress: () => void; completed: boolean }) => (
  <Touchable
    accessibilityLabel={translate('a11y.ui.goBack')}
    activeOpacity={0.5}
    hitSlop="auto"
    onPress={onPress}
    style={$quizGoBack}
  >
    {!completed && <Image source={iconRegistry.arrowBack} resizeMode="contain" style={$quizGoBack} />}
  </Touchable>
)

export const ExitQuizButton = ({ onPress }: { onPress: () => void }) => (
  <Touchable accessibilityLabel={translate('a11y.quiz.exit')} hitSlop="auto" onPress={onPress}>
    <Text type="bodySm" tx="a11y.quiz.exit" />
  </Touchable>
)

const { $quizGoBack } = StyleSheet.create({ $quizGoBack: { width: 24, height: 24 } })
