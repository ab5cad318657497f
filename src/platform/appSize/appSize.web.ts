import { useWindowDimensions } from 'react-native'
import type { UseAppSize } from './types'

// The page's style sheet (public/index.html) draws the column by the same two numbers.
const kWidestPhone = 480
const kColumnWidth = 430

export const useAppSize: UseAppSize = () => {
  const window = useWindowDimensions()
  return window.width > kWidestPhone ? { ...window, width: kColumnWidth } : window
}
