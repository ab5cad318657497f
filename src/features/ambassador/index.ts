export { cashText, twoDecimals } from './cashText'
export { useMemberRecord, writeMemberRecord } from './memberRecords'
export { payPalLogin } from './payPalLogin'
export { useEarningsHistory } from './useEarningsHistory'
