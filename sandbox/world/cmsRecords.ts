import { colorRecords } from '../cms/colors.ts'
import { landingPageRecords } from '../cms/landingPages.ts'
import { quizRecord } from '../cms/quiz.ts'
import { screenRecords } from '../cms/screens.ts'
import { sellerRecords } from '../cms/sellers.ts'
import { textRecords } from '../cms/texts.ts'
import type { CmsRecord, Sandbox } from '../types.ts'

/** What the editors have written. Pictures are described in words and drawn when they are asked for. */
export const cmsRecords = (site: Sandbox['site'], _origin: string, now: Date): CmsRecord[] =>
  structuredClone([
    ...screenRecords(now),
    ...landingPageRecords(now),
    ...sellerRecords,
    ...colorRecords,
    quizRecord,
    ...textRecords(site, now),
  ])
