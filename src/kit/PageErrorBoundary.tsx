import { Component, type ReactNode } from 'react';
import { isMissingCode } from '../core/isMissingCode';
import { cloud } from '../core/platform/cloud';
import { getString } from '../core/Variables';
import { AppBarWidget } from './AppBarWidget';
import { LoadState } from './Load';
import { Page } from './Page';
import { EmptyStateWidget } from './prompts/EmptyStateWidget';

/** An error boundary: a page that can't be rendered, or whose code can't be fetched, says so. The other pages stay. */
export class PageErrorBoundary extends Component<{ children: ReactNode }, { error: unknown }> {
  override state = { error: null };

  static getDerivedStateFromError(error: unknown): { error: unknown } {
    return { error };
  }

  override componentDidCatch(error: Error): void {
    if (!isMissingCode(error)) void cloud.recordError(error, 'fatal');
  }

  private readonly retry = (): void => this.setState({ error: null });

  override render(): ReactNode {
    const { error } = this.state;
    if (error === null) return this.props.children;
    if (isMissingCode(error)) {
      return (
        <Page flush scrolls={false} appBar={<AppBarWidget />}>
          <LoadState state="no connection" onRetry={this.retry} />
        </Page>
      );
    }
    const text = getString();
    return (
      <EmptyStateWidget message={text.tryAgainContactSupport} label={text.tryAgain} onPress={this.retry} showAppBar />
    );
  }
}
