export { $preLovedTag, PreLovedTag } from './PreLovedTag'
