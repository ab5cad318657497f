export { HitArea } from './HitArea'
export { Touchable } from './Touchable'
