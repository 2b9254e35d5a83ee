import type { ReactNode } from 'react';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { Page } from '../../../kit/Page';
import { pageGrey } from '../../../kit/theme/status';

interface Props {
  /** Under the bar. */
  tabs?: ReactNode;
  /** Holds nothing to tap. */
  isRead?: boolean;
  children: ReactNode;
}

/** A page behind the dashboard, with white cards on grey. */
export const DetailsPage = ({ tabs, isRead, children }: Props) => (
  <Page isRead={isRead} background={pageGrey} appBar={<AppBarWidget title="My Personal Health Record" bottom={tabs} />}>
    {children}
  </Page>
);
