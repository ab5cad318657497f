export { getAppSize, useAppSize, useModalKey } from './appSize'
