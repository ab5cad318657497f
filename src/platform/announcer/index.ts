export { announce } from './announce'
export { useNoticeEnd } from './useNoticeEnd'
