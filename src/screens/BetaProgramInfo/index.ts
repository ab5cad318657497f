export { BetaProgramInfo } from './BetaProgramInfo'
