export { englishStrings } from './en'
export { formatDate } from './formatDate'
export { type TxKey, type TxOptions, translate } from './translate'
