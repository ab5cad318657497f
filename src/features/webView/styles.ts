import { StyleSheet } from 'react-native'
import { isAndroid } from '@/utils/platform'

export const $webView = StyleSheet.create({
  topBar: isAndroid ? { minHeight: 56, marginTop: 0 } : {},
})
