export { type AccordionItem, AccordionList, type AccordionListProps } from './AccordionList'
export { AccordionRow, type AccordionRowProps } from './AccordionRow'
