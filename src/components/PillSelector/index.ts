export { Pill, type PillProps } from './Pill'
export { PillSelector } from './PillSelector'
