import type { ReactNode } from 'react'

export type RefreshControlProps = {
  refreshing: boolean
  onRefresh?: () => void
  /** The scrolling view, which hands itself over when it gets this control as `refreshControl`. */
  children?: ReactNode
}
