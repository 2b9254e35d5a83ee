import { Component, type ReactNode } from 'react';
import type { EventName } from '../core/log/EventName';
import { LogUtils } from '../core/log/LogUtils';

interface Props {
  /** Names the log entry of a failure. */
  name: EventName;
  children: ReactNode;
}

/** An error boundary: a part of a page that can't be rendered is left out, and the rest stays. */
export class ErrorBoundary extends Component<Props> {
  override state = { hasFailed: false };

  static getDerivedStateFromError(): { hasFailed: boolean } {
    return { hasFailed: true };
  }

  override componentDidCatch(error: Error): void {
    void LogUtils.log(this.props.name, error);
  }

  override render(): ReactNode {
    return this.state.hasFailed ? null : this.props.children;
  }
}
