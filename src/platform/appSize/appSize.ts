import { Dimensions, useWindowDimensions } from 'react-native'
import type { GetAppSize, UseAppSize, UseModalKey } from './types'

export const useAppSize: UseAppSize = useWindowDimensions
export const getAppSize: GetAppSize = () => Dimensions.get('window')
export const useModalKey: UseModalKey = () => useWindowDimensions().scale
