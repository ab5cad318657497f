import { createShared } from '@/utils/shared'

type Sheets = typeof import('./sheets')

/** The sheets that the bar opens. In a browser their code is fetched after the first products have come. */
export const laterSheets = createShared<Sheets | undefined>(undefined)
