import { type MenuItem, webviewDest } from '@/components'
import { type TxKey, translate } from '@/i18n'

/** The menu entry that opens a web page; none while its address is not known. */
export const pageEntry = (titleTx: TxKey, address?: string): MenuItem[] =>
  address ? [{ name: titleTx, title: translate(titleTx), destination: webviewDest(address) }] : []
