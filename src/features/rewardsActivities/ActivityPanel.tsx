import type { ReactNode } from 'react'
import { Image, ScrollView, View } from 'react-native'
import { Text } from '@/components/Text'
import type { Picture } from '@/theme/registries'
import type { TextType } from '@/theme/typography'
import { $activityPanel } from './styles'

type Props = {
  icon: Picture
  header: string
  headerType?: TextType
  text: string
  /** The controls below the text */
  children: ReactNode
}

/** Invites to an activity, or thanks for it. */
export const ActivityPanel = ({ icon, header, headerType = 'h3', text, children }: Props) => (
  <ScrollView contentContainerStyle={$activityPanel.container}>
    <View style={$activityPanel.badge}>
      <View style={$activityPanel.diamond} />
      <Image source={icon} resizeMode="contain" />
    </View>
    <View style={$activityPanel.texts}>
      <Text announced type={headerType} center accessibilityRole="header" text={header} />
      <Text announced type="bodySm" center text={text} />
    </View>
    <View style={$activityPanel.controls}>{children}</View>
  </ScrollView>
)
