import { Image, View } from 'react-native'
import { Button, Text } from '@/components'
import { quizAssets, rewardsAssets } from '@/theme'
import { $quizBanner } from './styles'

const kPictures = ['quizShoes', 'quizShirt', 'quizDress', 'quizBag'] as const

type Props = { takeQuiz: () => void; showRewardMessage?: boolean; points?: number }

export const ShoppingPrefsQuiz = ({ takeQuiz, showRewardMessage, points }: Props) => (
  <View style={$quizBanner.container}>
    {showRewardMessage ? (
      <RewardMessage points={points} />
    ) : (
      <Text type="subtitleSemiBold" center tx="shoppingPreferences.personalizeYourShopping" />
    )}
    <View style={$quizBanner.pictures} aria-hidden>
      {kPictures.map((name) => (
        <Image key={name} source={quizAssets[name]} resizeMode="contain" style={$quizBanner.picture} />
      ))}
    </View>
    <Button tx="shoppingPreferences.takeTheQuiz" onPress={takeQuiz} />
  </View>
)

const RewardMessage = ({ points }: { points?: number }) => (
  <View style={$quizBanner.reward}>
    <Image source={rewardsAssets.memberDiamonds} />
    <Text type="subtitle" center>
      <Text type="subtitle" tx="quiz.banner.reward.incentiveTextStart" style={$quizBanner.rewardText} />
      <Text
        type="subtitleSemiBold"
        tx="quiz.banner.reward.boldIncentiveText"
        txOptions={{ points }}
        style={$quizBanner.rewardText}
      />
      <Text type="subtitle" tx="quiz.banner.reward.incentiveTextEnd" style={$quizBanner.rewardText} />
    </Text>
  </View>
)
