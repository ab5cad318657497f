import type { ReactNode } from 'react'
import { View } from 'react-native'
import { AccordionRow } from '@/components/Accordion'
import { Icon } from '@/components/Icon'
import { Text } from '@/components/Text'
import { translate } from '@/i18n'
import { iconRegistry } from '@/theme/generated/pictures'
import { $historyCard } from './styles'

type Props = {
  /** The first line, with its "(Pending)" */
  amount: string
  /** Given for a pending entry, which then has an information icon. */
  onShowInfo?: () => void
  /** What the entry is for; `date` stands at the other end of its line. */
  title?: string
  date?: string
  /** With these, the title opens to show them. */
  details?: ReactNode
}

/** One entry of a history. */
export const HistoryCard = ({ amount, onShowInfo, title, date, details }: Props) => (
  <View style={$historyCard.container}>
    <View style={$historyCard.amount}>
      <Text type="bodyMedium" text={amount} />
      {onShowInfo && (
        <Icon
          icon="info"
          accessibilityLabel={translate('a11y.ui.viewMoreInfo', { topic: amount })}
          onPress={() => onShowInfo()}
        />
      )}
    </View>
    <View style={$historyCard.line}>
      {details ? (
        <AccordionRow
          title={<Text type="bodySm" numberOfLines={1} text={title} />}
          iconFormat="arrow"
          arrowIconImage={iconRegistry.chevronRight12Px}
          arrowIconStyle={$historyCard.arrow}
          paddingHorizontal={0}
          style={$historyCard.accordion}
          titleTouchStyle={$historyCard.opener}
          titleStyle={$historyCard.openerTitle}
          contentStyle={$historyCard.details}
        >
          {details}
        </AccordionRow>
      ) : (
        <Text type="bodySm" text={title} style={$historyCard.title} />
      )}
      {date ? (
        <Text type="bodySm" secondary text={date} style={!!details && $historyCard.dateOverDetails} />
      ) : null}
    </View>
  </View>
)
