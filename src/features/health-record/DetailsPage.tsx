import type { ComponentProps, ReactNode } from 'react';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { Page } from '../../kit/Page';
import { pageGrey } from '../../kit/theme/status';

interface Props extends Pick<ComponentProps<typeof Page>, 'children' | 'flush' | 'isRead' | 'scrolls'> {
  /** Under the bar. */
  tabs?: ReactNode;
}

/** A page behind the dashboard, with white cards on grey. */
export const DetailsPage = ({ tabs, ...page }: Props) => (
  <Page {...page} background={pageGrey} appBar={<AppBarWidget title="My Personal Health Record" bottom={tabs} />} />
);
