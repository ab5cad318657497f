import type { SwitchProps } from 'react-native'
import { type TxKey, translate } from '@/i18n'
import { PlatformSwitch } from '@/platform/switch'
import { colors } from '@/theme/colors'

const kTrackColor = { true: colors.switchBackgroundActive, false: colors.switchBackgroundInactive }

type Props = Omit<SwitchProps, 'trackColor' | 'thumbColor'> & { accessibilityLabelTx?: TxKey }

export const Switch = ({ accessibilityLabelTx, ...rest }: Props) => (
  <PlatformSwitch
    thumbColor={colors.systemBackgroundPrimary}
    trackColor={kTrackColor}
    accessibilityLabel={accessibilityLabelTx && translate(accessibilityLabelTx)}
    {...rest}
  />
)
