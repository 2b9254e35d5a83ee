import { type ReactElement, useMemo } from 'react';
import { ScrollView, View } from 'react-native';
import { getSummaryData } from '../../../clients/health-record/summary';
import { LoadState, useLoaded } from '../../../kit/Load';
import { Page } from '../../../kit/Page';
import { EmptySection } from '../../../kit/prompts/EmptySection';
import { SectionTabs } from '../SectionTabs';
import { ChronicConditionsScreen } from './ChronicConditionsScreen';
import { ClinicalIndicatorsScreen } from './ClinicalIndicatorsScreen';
import { ConsultationScreen } from './ConsultationScreen';
import { HealthScoreScreen } from './HealthScoreScreen';
import { MedicationScreen } from './MedicationScreen';
import { PHRHomeScreenLoading } from './PHRHomeScreenLoading';
import { ScreeningScreen } from './ScreeningScreen';
import type { SectionProps } from './SectionProps';
import { useSectionScroll } from './useSectionScroll';
import { deviceNameIn, WearablesScreen } from './WearablesScreen';

const sections = [
  ['Health Summary', HealthScoreScreen],
  ['Chronic Conditions', ChronicConditionsScreen],
  ['Screening', ScreeningScreen],
  ['Medication', MedicationScreen],
  ['Consultations', ConsultationScreen],
  ['Clinical Indicators', ClinicalIndicatorsScreen],
  ['Fitness Device', WearablesScreen],
] as const;

/** The dashboard of the health record. */
export function PHRHomeScreen({ appBar }: { appBar: ReactElement }) {
  const [summary, reload] = useLoaded(getSummaryData);
  return (
    <Page scrolls={false} flush isWide appBar={appBar}>
      {typeof summary === 'string' ? (
        <NoSummary state={summary} onRetry={reload} />
      ) : (
        <Sections summary={summary} reload={reload} />
      )}
    </Page>
  );
}

function NoSummary({ state, onRetry }: Parameters<typeof LoadState>[0]) {
  if (state === 'loading') return <PHRHomeScreenLoading />;
  if (state === 'no connection' || state === 'signed out') return <LoadState state={state} onRetry={onRetry} />;
  return (
    <EmptySection
      asset="error"
      message={'Unable to fetch PHR data,\nplease try again later'}
      label="RETRY"
      onPress={onRetry}
    />
  );
}

/** All sections in one scroll view, with tabs that scroll to each. */
function Sections({ summary, reload }: SectionProps) {
  const { active, choose, placed, scrolling } = useSectionScroll();
  const names = [...sections.slice(0, -1).map(([name]) => name), deviceNameIn(summary)];
  // Memoised, so that marking another tab does not render every section again.
  const parts = useMemo(
    () => sections.map(([name, Part]) => <Part key={name} summary={summary} reload={reload} />),
    [summary, reload],
  );
  return (
    <>
      <SectionTabs all={names} active={names[active] ?? ''} onChoose={(name) => choose(names.indexOf(name))} />
      <ScrollView {...scrolling}>
        {parts.map((part, index) => (
          <View key={part.key} {...placed(index)}>
            {part}
          </View>
        ))}
      </ScrollView>
    </>
  );
}
