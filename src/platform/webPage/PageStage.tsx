import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { WebPageProps } from './types'

export type PageStatus = 'loading' | 'shown' | 'failed'

type Props = Pick<WebPageProps, 'renderLoading' | 'renderFailure' | 'style'> & {
  status: PageStatus
  onRetry: () => void
  children: ReactNode
}

/** The page, or in its place what stands for it until it is there. */
export function PageStage({ status, onRetry, renderLoading, renderFailure, style, children }: Props) {
  return (
    <View style={[$pageStage.container, style]}>
      <View style={[$pageStage.container, status !== 'shown' && $pageStage.hidden]}>{children}</View>
      {status !== 'shown' && (
        <View style={StyleSheet.absoluteFill}>
          {status === 'loading' ? renderLoading?.() : renderFailure?.(onRetry)}
        </View>
      )}
    </View>
  )
}

const $pageStage = StyleSheet.create({
  container: { flex: 1 },
  hidden: { opacity: 0 },
})
