import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Spinner, SpinnerColorType, Text, type TextProps } from '@/components'
import { spacing } from '@/theme'
import { $program } from './styles'

export const Section = ({ children }: { children: ReactNode }) => (
  <View style={$program.section}>{children}</View>
)

export const Heading = (props: TextProps) => <Text type="h3" accessibilityRole="header" {...props} />

/** `height` is that of the content to come, so that what follows stays in its place. */
export const SectionSpinner = ({ height }: { height: number }) => (
  <View style={[$sectionSpinner.place, { height }]}>
    <Spinner color={SpinnerColorType.dark} containerStyle={$sectionSpinner.spinner} />
  </View>
)

const $sectionSpinner = StyleSheet.create({
  place: { alignItems: 'center', justifyContent: 'center' },
  spinner: { height: spacing.massive },
})
