import { useState } from 'react';
import { getColor } from '../../core/style';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { Page } from '../../kit/Page';
import { Notice } from '../../kit/prompts/Notice';
import { startHealthRecord } from './startHealthRecord';

/** The member's health record under the app's own bar. */
export function PHRWigetPage() {
  const [record] = useState(startHealthRecord);
  const bar = (
    <AppBarWidget title="Personal Health Record" backgroundColor={getColor('HealthRecordsWidget', 'color1')} />
  );
  return (
    <Page scrolls={false} flush appBar={bar}>
      {record?.launchMainView() ?? <Notice />}
    </Page>
  );
}
