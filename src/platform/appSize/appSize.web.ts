import { Dimensions, type ScaledSize, useWindowDimensions } from 'react-native'
import { kFontScale } from './fontScale'
import type { GetAppSize, UseAppSize, UseModalKey } from './types'

// The page's style sheet (public/index.html) draws the column by the same two numbers.
const kWidestPhone = 480
const kColumnWidth = 430

const within = (window: ScaledSize): ScaledSize => ({
  ...window,
  width: window.width > kWidestPhone ? kColumnWidth : window.width,
  fontScale: kFontScale,
})

export const useAppSize: UseAppSize = () => within(useWindowDimensions())
export const getAppSize: GetAppSize = () => within(Dimensions.get('window'))
export const useModalKey: UseModalKey = () => undefined
