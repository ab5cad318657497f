import { useState } from 'react'
import { View } from 'react-native'
import { Ghost, GhostChild, Switch, Text } from '@/components'
import { $notificationSettings } from './styles'

export type Subject = 'deals' | 'orders' | 'rewards' | 'daily' | 'shopper' | 'livestreams'

type Props = {
  /** Names the row's title and description. */
  subject: Subject
  /** Absent while nobody knows it: then there is nothing to press. */
  value?: boolean
  disabled?: boolean
  /** The switch stays in its new position, locked, until this has ended. */
  onSwitchPress?: (value: boolean) => Promise<unknown>
}

const kReach = { top: 8, bottom: 8, left: 12, right: 12 }

export function NotificationType({ subject, value, disabled, onSwitchPress }: Props) {
  const [pending, setPending] = useState<boolean>()
  const turn = async (isOn: boolean) => {
    setPending(isOn)
    await onSwitchPress?.(isOn)
    setPending(undefined)
  }
  return (
    <View>
      <View style={$notificationSettings.bar}>
        <Text tx={`notifications.${subject}Title`} style={$notificationSettings.title} />
        {value === undefined ? (
          <Ghost>
            <GhostChild height={24} width={44} />
          </Ghost>
        ) : (
          <Switch
            accessibilityLabelTx={`notifications.${subject}Title`}
            hitSlop={kReach}
            value={pending ?? value}
            disabled={disabled || pending !== undefined}
            onValueChange={turn}
          />
        )}
      </View>
      <Text
        type="caption"
        secondary
        tx={`notifications.${subject}Description`}
        style={$notificationSettings.description}
      />
    </View>
  )
}
