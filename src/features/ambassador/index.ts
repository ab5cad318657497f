export { cashText, twoDecimals } from './cashText'
export { payPalLogin } from './payPalLogin'
export { useEarningsHistory } from './useEarningsHistory'
