import { StyleSheet, View } from 'react-native';
import { DetailsHeader } from '../DetailsHeader';
import { LabelledValue } from '../LabelledValue';
import { LoadingWidget } from '../loading/LoadingWidget';
import { OfflineView } from '../loading/OfflineView';
import { Skeleton } from '../loading/Skeleton';
import { SkeletonBlock } from '../loading/SkeletonBlock';
import { SkeletonRows } from '../loading/SkeletonRows';
import { ProgressSteps } from '../ProgressSteps';
import { LoadFailed } from '../prompts/LoadFailed';
import { SimpleEmptyStateWidget } from '../prompts/SimpleEmptyStateWidget';
import { SimpleLoadingWidget } from '../prompts/SimpleLoadingWidget';
import { StatusTag } from '../StatusTag';
import type { Example } from './Example';

const tap = () => {};

/** Statuses, and what is shown while there is no content yet. */
export const states = (): Example[] => [
  {
    name: 'StatusTag',
    example: (
      <>
        <StatusTag kind="success" label="Approved" />
        <StatusTag kind="error" label="Rejected" />
        <StatusTag kind="warning" label="2 of 3 items approved" />
        <StatusTag kind="waiting" label="Received" />
      </>
    ),
  },
  { name: 'ProgressSteps', example: <ProgressSteps stops={['Sent', 'Received', 'Paid']} reached={2} /> },
  {
    name: '… on a dark colour',
    onDark: true,
    example: <ProgressSteps stops={['Sent', 'Received', 'Paid']} reached={3} onDark />,
  },
  {
    name: 'DetailsHeader',
    example: (
      <DetailsHeader
        title="Blood pressure tablets"
        description="Dr L Dube"
        status={{ kind: 'success', label: 'APPROVED' }}
        when="Date: 05 Mar 2026"
      />
    ),
  },
  { name: 'LabelledValue', example: <LabelledValue label="Practitioner:" value="Dr L Dube" /> },
  {
    name: 'Skeleton',
    example: (
      <Skeleton>
        <View style={styles.row}>
          <View style={styles.lines}>
            <SkeletonBlock width="60%" height={18} />
            <SkeletonBlock width="35%" height={18} />
          </View>
          <SkeletonBlock width={120} height={46} radius={23} />
        </View>
        <SkeletonBlock height={60} radius={14} />
        <SkeletonBlock height={60} radius={14} />
      </Skeleton>
    ),
  },
  {
    name: 'SkeletonRows, with a way out',
    example: (
      <View style={styles.place}>
        <SkeletonRows onCancel={tap} />
      </View>
    ),
  },
  {
    name: 'LoadingWidget, with a way out',
    example: (
      <View style={styles.place}>
        <LoadingWidget onCancel={tap} />
      </View>
    ),
  },
  {
    name: 'OfflineView, with a way out',
    example: (
      <View style={styles.place}>
        <OfflineView label="Try again" onPress={tap} onCancel={tap} />
      </View>
    ),
  },
  { name: 'LoadFailed', example: <LoadFailed /> },
  { name: '… with another try', example: <LoadFailed onRetry={tap} /> },
  { name: 'SimpleLoadingWidget', example: <SimpleLoadingWidget text="Searching..." /> },
  { name: 'SimpleEmptyStateWidget', example: <SimpleEmptyStateWidget text="No medicines" /> },
];

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  lines: { flex: 1, gap: 8 },
  place: { minHeight: 300 },
});
