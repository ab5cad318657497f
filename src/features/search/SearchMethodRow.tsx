import { Image } from 'react-native'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import type { TxKey } from '@/i18n'
import { iconRegistry } from '@/theme/generated/pictures'
import type { IconKey } from '@/theme/registries'
import { useFontScaledImageSize } from '@/utils/imageSize'
import { $search } from './styles'

type Props = { icon: IconKey; tx: TxKey; onPress?: () => void }

/** Another way to search than by words. */
export function SearchMethodRow({ icon, tx, onPress }: Props) {
  const size = useFontScaledImageSize(iconRegistry[icon])
  if (!onPress) return null
  return (
    <Touchable onPress={() => onPress()} style={$search.methodRow}>
      <Image source={iconRegistry[icon]} style={size} />
      <Text type="bodySmMedium" tx={tx} />
    </Touchable>
  )
}
