import { useWindowDimensions } from 'react-native'
import type { UseAppSize } from './types'

export const useAppSize: UseAppSize = useWindowDimensions
