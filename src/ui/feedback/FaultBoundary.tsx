import { Component, type ErrorInfo, type ReactNode } from 'react'

import { reporter } from '@/core/reporter'

import { FailureNotice } from './FailureNotice'

/** A fault in drawing ends here: it is reported, and all that stands outside goes on working. */
export class FaultBoundary extends Component<{ children: ReactNode; onFault?: () => void }> {
  override state = { failed: false }

  static getDerivedStateFromError() {
    return { failed: true }
  }

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    reporter.captureException(error, { extra: { componentStack } })
    this.props.onFault?.()
  }

  override render() {
    if (!this.state.failed) return this.props.children
    return <FailureNotice onRetry={() => this.setState({ failed: false })} />
  }
}
