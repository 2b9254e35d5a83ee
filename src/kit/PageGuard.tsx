import { Component, type ReactNode } from 'react';
import { cloud } from '../core/platform/cloud';
import { getString } from '../core/Variables';
import { EmptyStateWidget } from './prompts/EmptyStateWidget';

/** A page that cannot be drawn, or whose code cannot be fetched, says so; the other pages stay. */
export class PageGuard extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError(): { hasFailed: boolean } {
    return { hasFailed: true };
  }

  override componentDidCatch(error: Error): void {
    void cloud.recordError(error, 'fatal');
  }

  private readonly retry = (): void => this.setState({ hasFailed: false });

  override render(): ReactNode {
    if (!this.state.hasFailed) return this.props.children;
    const text = getString();
    return (
      <EmptyStateWidget message={text.tryAgainContactSupport} label={text.tryAgain} onPress={this.retry} showAppBar />
    );
  }
}
