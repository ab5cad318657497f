/*
 * Decides whether and how the points of a purchase are shown. Members who have opted out get
 * nothing, and a ghost fills the place while data loads. Then Potential picks one of three
 * layouts, by the item's id and by whether the user is a guest, and hands each the same item, tier
 * and badge size.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { Ghost, GhostChild } from '@/components/Ghost'
import { ScreenName } from '@/navigation/names'
import { useAppNavigation } from '@/navigation/useAppNavigation'
import { showRewardsInformation } from '@/navigation/useSignInOptionsModal'
import {
  type PotentialItem,
  selectLoyaltyCampaigns,
  selectLoyaltyProfile,
  selectLoyaltyProfileLoading,
  selectUserLoyaltyTier,
} from '@/store/loyalty'
import { selectIsGuest } from '@/store/selectors'
import { useAppSelector } from '@/store/store'
import { typography } from '@/theme/typography'
import { noop } from '@/utils/async'
import { scaleToHeight } from '@/utils/imageSize'
import { PotentialPointsTextBlocks } from './PotentialPointsTextBlocks'
import { PotentialPointsTextParagraph } from './PotentialPointsTextParagraph'
import { SignInPromptText } from './SignInPromptText'
import { $rewardsPotential } from './styles'

type Props = {
  loading?: boolean
  potentialItem?: PotentialItem
  /** How many lines the text is going to take. */
  ghostLines?: number
  style?: StyleProp<ViewStyle>
}

/** What a purchase would earn. Members who have left the program see nothing. */
export function RewardsPotential({ loading, potentialItem, ghostLines, style }: Props) {
  const hasOptedOut = useAppSelector(selectLoyaltyProfile)?.hasOptedOut
  const isProfileLoading = useAppSelector(selectLoyaltyProfileLoading)
  const campaigns = useAppSelector(selectLoyaltyCampaigns)
  // Comes before the loading check, so a member known to have left sees no ghost either.
  if (hasOptedOut) return null

  // Any one of the three keeps the ghost up, even if the item is already there.
  const isBusy = loading || isProfileLoading || campaigns.loading
  // Once nothing loads, a missing item, missing points and 0 points all leave no empty container
  // behind.
  if (!isBusy && !potentialItem?.points) return null
  return (
    <View style={[$rewardsPotential.container, style]}>
      {isBusy || !potentialItem ? (
        <RewardsPotentialGhost lines={ghostLines} />
      ) : (
        <Potential potentialItem={potentialItem} />
      )}
    </View>
  )
}

/** Takes the place of the text, so that nothing below moves when that arrives. */
export const RewardsPotentialGhost = ({ lines = 2 }: { lines?: number }) => (
  <Ghost containerStyle={$rewardsPotential.ghost}>
    <GhostChild height={lines * typography.bodySm.lineHeight} />
  </Ghost>
)

const kBadgeHeight = 12

function Potential({ potentialItem }: { potentialItem: PotentialItem }) {
  const isGuest = useAppSelector(selectIsGuest)
  const tier = useAppSelector(selectUserLoyaltyTier)
  const { push } = useAppNavigation()

  // Guests get the information on the program, members their rewards screen. The sign-in prompt
  // doesn't take this handler, as it has a link of its own.
  const onMoreInfo = () => {
    if (isGuest) showRewardsInformation().catch(noop)
    else push(ScreenName.Rewards)
  }
  const look = { potentialItem, tier, iconStyle: tier?.icon && scaleToHeight(tier.icon, kBadgeHeight) }
  // An item with an id is told as a product, in separate lines. One without is told as a cart, in
  // a single paragraph that differs for guests and members.
  if (potentialItem.id) {
    return (
      <PotentialPointsTextBlocks
        {...look}
        moreInfoStyle={isGuest ? 'text' : 'icon'}
        onMoreInfo={onMoreInfo}
      />
    )
  }
  return isGuest ? (
    <SignInPromptText {...look} />
  ) : (
    <PotentialPointsTextParagraph {...look} onMoreInfo={onMoreInfo} />
  )
}
