import { Component, type ReactNode } from 'react'
import { reportError } from './errors'

type Props = {
  children: ReactNode
  /** What stands in the place of children that cannot be drawn; `retry` draws them anew. */
  fallback?: (retry: () => void) => ReactNode
}

/** What goes wrong while drawing a part costs that part alone. */
export class FailureBoundary extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false }

  static getDerivedStateFromError() {
    return { hasFailed: true }
  }

  override componentDidCatch(error: unknown) {
    reportError(error)
  }

  retry = () => this.setState({ hasFailed: false })

  override render() {
    const { children, fallback } = this.props
    return this.state.hasFailed ? fallback?.(this.retry) : children
  }
}
