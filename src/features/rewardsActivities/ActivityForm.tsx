import type { ReactNode } from 'react'
import { ScrollView, View } from 'react-native'
import { Button, type ButtonProps } from '@/components/Button'
import { Text } from '@/components/Text'
import { WriteFailure } from '@/components/WriteFailure'
import { $activityForm } from './styles'

type Props = {
  prompt: string
  /** The field, and what is said about it */
  children: ReactNode
  button: ButtonProps
  /** The last attempt to save has failed. */
  hasFailed?: boolean
}

/** Asks for the one thing that an activity needs. Its button stays in view above the keyboard. */
export const ActivityForm = ({ prompt, children, button, hasFailed }: Props) => (
  <>
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={$activityForm.content}>
      <Text center text={prompt} style={$activityForm.prompt} />
      {children}
    </ScrollView>
    <View style={$activityForm.footer}>
      {hasFailed && <WriteFailure />}
      <Button {...button} />
    </View>
  </>
)
