import { Dimensions, useWindowDimensions } from 'react-native'
import type { GetAppSize, UseAppSize } from './types'

export const useAppSize: UseAppSize = useWindowDimensions
export const getAppSize: GetAppSize = () => Dimensions.get('window')
