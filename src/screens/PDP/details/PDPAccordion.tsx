import { StyleSheet } from 'react-native'
import { AccordionList } from '@/components/Accordion'
import { InlineLink } from '@/components/InlineLink'
import { translate } from '@/i18n'
import { useUrlConfigCms } from '@/services/dato'
import { colors } from '@/theme/colors'
import { spacing } from '@/theme/layout'
import { typography } from '@/theme/typography'
import type { ProductRecord } from '@/types'
import { ProductDescription } from './ProductDescription'
import { $detailRow } from './styles'

/** What there is to read about a product. */
export function PDPAccordion({ product }: { product: Pick<ProductRecord, 'description'> }) {
  const { value: urls } = useUrlConfigCms()
  return (
    <AccordionList
      items={[
        {
          title: translate('pdp.details'),
          titleIcon: 'details',
          DetailTextComponent: <ProductDescription description={product.description} />,
        },
        {
          title: translate('pdp.returns'),
          titleIcon: 'returns',
          body: [
            translate('returns.paidReturnsMessaging'),
            <InlineLink key="policy" tx="returns.returnPolicy" to={urls?.returnPolicyUrl} />,
            '.',
          ],
        },
      ]}
      accordionOpenArrowIconStyle={$pdpAccordion.mark}
      accordionCloseArrowIconStyle={$pdpAccordion.mark}
      accordionContainer={$detailRow.separator}
      accordionTouchControl={$detailRow.row}
      titleContainerStyle={$detailRow.title}
      titleIconStyle={$detailRow.icon}
      titleStyle={$pdpAccordion.title}
      contentStyle={$pdpAccordion.content}
      productDescriptionStyle={$pdpAccordion.text}
    />
  )
}

const $pdpAccordion = StyleSheet.create({
  mark: { width: 16, height: 16 },
  title: { ...typography.body, letterSpacing: 0 },
  content: { paddingHorizontal: spacing.medium },
  text: { ...typography.body, color: colors.textSecondary, marginBottom: spacing.medium },
})
