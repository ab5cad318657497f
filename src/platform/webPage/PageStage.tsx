import { type ReactNode, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { WebPageProps } from './types'

export type PageStatus = 'loading' | 'shown' | 'failed'

type StandIns = Pick<WebPageProps, 'renderLoading' | 'renderFailure'>
type Props = StandIns & {
  status: PageStatus
  onRetry: () => void
  style?: WebPageProps['style']
  children: ReactNode
}

/** How long a page may take before the shopper is offered another try (ms). It is still shown when it comes. */
const kPatience = 15_000

/** The page, or in its place what stands for it until it is there. */
export function PageStage({ status, onRetry, style, children, ...standIns }: Props) {
  const [attempt, setAttempt] = useState(0)
  const retry = () => {
    setAttempt(attempt + 1)
    onRetry()
  }
  return (
    <View style={[$pageStage.container, style]}>
      <View style={[$pageStage.container, status !== 'shown' && $pageStage.hidden]}>{children}</View>
      {status !== 'shown' && (
        <View style={StyleSheet.absoluteFill}>
          {status === 'loading' ? (
            <Waiting key={attempt} {...standIns} onRetry={retry} />
          ) : (
            standIns.renderFailure?.(retry)
          )}
        </View>
      )}
    </View>
  )
}

function Waiting({ renderLoading, renderFailure, onRetry }: StandIns & { onRetry: () => void }) {
  const [isLate, setIsLate] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), kPatience)
    return () => clearTimeout(timer)
  }, [])
  return isLate ? renderFailure?.(onRetry) : renderLoading?.()
}

const $pageStage = StyleSheet.create({
  container: { flex: 1, overflow: 'hidden' },
  hidden: { opacity: 0 },
})
