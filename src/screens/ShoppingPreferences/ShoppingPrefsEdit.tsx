import { View } from 'react-native'
import { Link, Text, Touchable } from '@/components'
import { ShoppingPrefsList, type ShoppingPrefsListProps } from './ShoppingPrefsList'
import { $shoppingPreferences } from './styles'

type Props = ShoppingPrefsListProps & { onReset: () => void; retakeQuiz: () => void }

export const ShoppingPrefsEdit = ({ onReset, retakeQuiz, ...list }: Props) => (
  <>
    <ShoppingPrefsRetakeBanner onRetake={retakeQuiz} />
    <ShoppingPrefsList {...list} />
    <ShoppingPrefsReset onReset={onReset} />
  </>
)

const ShoppingPrefsRetakeBanner = ({ onRetake }: { onRetake: () => void }) => (
  <View style={$shoppingPreferences.retakeBanner}>
    <Text
      type="caption"
      tx="shoppingPreferences.manageYourStyleQuiz"
      style={$shoppingPreferences.shrinking}
    />
    <Touchable hitSlop="auto" onPress={onRetake}>
      <Text type="captionMedium" tx="shoppingPreferences.retakeQuiz" />
    </Touchable>
  </View>
)

const ShoppingPrefsReset = ({ onReset }: { onReset: () => void }) => (
  <Link
    titleTx="shoppingPreferences.resetAll"
    underline
    onPress={onReset}
    style={$shoppingPreferences.reset}
  />
)
