import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components'
import { colors, spacing } from '@/theme'
import { countdownText, getSecondsRemaining } from './countdown'

type Props = { saleEndDate: Date; color: string; onEnd: () => void }

/** Holds the clock, so that each second redraws this line and nothing else. */
export function SaleCountdown({ saleEndDate, color, onEnd }: Props) {
  const [secondsRemaining, setSecondsRemaining] = useState(() => getSecondsRemaining(saleEndDate))
  const end = useEffectEvent(onEnd)

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined
    const updateClock = () => {
      const now = Date.now()
      const seconds = getSecondsRemaining(saleEndDate, now)
      if (seconds < 0) return end()
      setSecondsRemaining(seconds)
      // To the clock's next whole second: late ticks do not add up.
      timer = setTimeout(updateClock, 1000 - (now % 1000))
    }
    updateClock()
    return () => clearTimeout(timer)
  }, [saleEndDate])

  return (
    <View style={$saleCountdown.rule}>
      <Text
        type="subtitle"
        center
        tx="landings.header.saleCountdown"
        txOptions={{ time: countdownText(secondsRemaining) }}
        style={[$saleCountdown.text, { color }]}
      />
    </View>
  )
}

const $saleCountdown = StyleSheet.create({
  rule: { paddingBottom: spacing.micro, borderBottomWidth: 4, borderBottomColor: colors.bordersHighlight },
  // Digits of one width keep the line still.
  text: { fontVariant: ['tabular-nums'] },
})
