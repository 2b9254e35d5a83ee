import type { ComponentProps, ReactNode } from 'react';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { Page } from '../../kit/Page';
import { pageGrey } from '../../kit/theme/status';

interface Props extends Pick<ComponentProps<typeof Page>, 'children' | 'flush' | 'isRead' | 'scrolls'> {
  /** Shown under the app bar. */
  tabs?: ReactNode;
}

/** The frame of every page behind the dashboard: white cards on grey. */
export const DetailsPage = ({ tabs, ...page }: Props) => (
  <Page {...page} background={pageGrey} appBar={<AppBarWidget title="My Personal Health Record" bottom={tabs} />} />
);
