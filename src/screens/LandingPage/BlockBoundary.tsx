import { Component, type ReactNode } from 'react'
import { reportError } from '@/utils/errors'

/** Editors fill the blocks: one that cannot be drawn is left out, and the page stays. */
export class BlockBoundary extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  override state = { hasFailed: false }

  static getDerivedStateFromError() {
    return { hasFailed: true }
  }

  override componentDidCatch(error: unknown) {
    reportError(error)
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children
  }
}
