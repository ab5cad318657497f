import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { AccordionRow } from '@/components/Accordion'
import { Markdown } from '@/components/Markdown'
import { renderInOrder } from '@/components/renderInOrder'
import { Text } from '@/components/Text'
import { colors } from '@/theme/colors'
import { iconRegistry } from '@/theme/generated/pictures'
import { spacing } from '@/theme/layout'

type Props = {
  id: string
  title: string
  /** Texts and inline elements that read as one paragraph */
  body?: ReactNode[]
  bodyMarkdown?: string
}

/** A question that opens to its answer. It keeps 8 points free below itself. */
export function QuestionAccordion({ id, title, body = [], bodyMarkdown }: Props) {
  if (body.length === 0 && !bodyMarkdown) return null
  return (
    <AccordionRow
      key={id}
      title={title}
      iconFormat="arrow"
      arrowIconImage={iconRegistry.chevronRight16Px}
      arrowIconStyle={$accordion.arrow}
      paddingHorizontal={spacing.medium}
      style={$accordion.row}
      titleContainerStyle={$accordion.title}
      contentStyle={$accordion.answer}
    >
      {body.length > 0 && <Text>{renderInOrder(body, (piece) => piece)}</Text>}
      {bodyMarkdown ? <Markdown text={bodyMarkdown} /> : null}
    </AccordionRow>
  )
}

const $accordion = StyleSheet.create({
  row: {
    marginBottom: spacing.extraSmall,
    borderBottomWidth: 0,
    borderRadius: 4,
    backgroundColor: colors.systemBackgroundSecondary,
  },
  title: { gap: spacing.medium, paddingVertical: spacing.medium },
  arrow: { width: 16, height: 16 },
  answer: { paddingBottom: spacing.medium },
})
