import { Component, type ReactNode } from 'react';
import { LogUtils } from '../core/log/LogUtils';

interface Props {
  /** Under which a failure is reported. */
  name: string;
  children: ReactNode;
}

/** A part of a page that is left out when it cannot be drawn. The rest of the page stays. */
export class Guarded extends Component<Props> {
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
