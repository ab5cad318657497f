import { Image } from 'react-native'
import { translate } from '@/i18n'
import { rewardsAssets } from '@/theme/generated/pictures'

export const TitleLogo = () => (
  <Image
    source={rewardsAssets.titleLogo}
    accessibilityLabel={translate('rewardsPotential.signIn.kvoRewards')}
  />
)
