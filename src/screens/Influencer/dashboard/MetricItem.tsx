import { View } from 'react-native'
import { Text } from '@/components'
import { type TxKey, translate } from '@/i18n'
import { $program, InfoButton } from '../parts'
import { $influencerDashboard } from './styles'

type Props = { amount: string; subtitleTx: TxKey; tooltipTx: TxKey }

export const MetricItem = ({ amount, subtitleTx, tooltipTx }: Props) => (
  <View style={[$program.card, $influencerDashboard.figure]}>
    <Text type="h3" center text={amount} />
    <View style={$program.row}>
      <Text type="bodySm" secondary tx={subtitleTx} style={$program.shrinking} />
      <InfoButton
        topic={translate(subtitleTx)}
        text={translate(tooltipTx)}
        sheetHeight={200}
        style={$influencerDashboard.info}
      />
    </View>
  </View>
)
