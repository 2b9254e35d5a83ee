import { useEffect, useState } from 'react';
import { View } from 'react-native';
import type { GraphRange } from '../../../clients/health-record/GraphRange';
import { getSummaryData } from '../../../clients/health-record/summary';
import { Nav } from '../../../core/Nav';
import { preload } from '../../../kit/Load';
import { DetailsPage } from '../DetailsPage';
import { ResultPlace } from '../ResultState';
import { SectionTabs } from '../SectionTabs';
import { useSwipeBetween } from '../useSwipeBetween';
import { ViewAllButton } from '../ViewAllButton';
import { ClinicalSection } from './ClinicalSection';
import { captureValue } from './captureValue';
import { type IndicationType, indicationTypes, indicators } from './indicators';
import { RangedTitle } from './RangedTitle';
import { preloadGraph } from './useGraph';

/** Preloads the summary for the dashboard, which the member goes back to. If this fails, the dashboard retries. */
const reload = () => void preload(getSummaryData).catch(() => {});

/** Preloads the graphs of the other tabs. */
function loadOthers(open: IndicationType, range: GraphRange): void {
  for (const graph of indicationTypes) if (graph !== open) preloadGraph(graph, range);
}

interface Shown {
  type: IndicationType;
  range: GraphRange;
  /** The value added last, until the member opens another tab or the period menu. */
  captured: string | null;
}

export function ClinicalResultsDetails() {
  const [shown, setShown] = useState<Shown>({ type: 'bmi', range: 'year', captured: null });
  const { type, range } = shown;
  useEffect(reload, []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the other tabs are preloaded already
  useEffect(() => loadOthers(type, range), [range]);

  const open = (next: IndicationType) => next !== type && setShown({ type: next, range, captured: null });
  const fling = useSwipeBetween(indicationTypes, type, open);
  const add = async () => {
    const value = await captureValue(type);
    // She may have opened another tab before the answer came.
    if (value !== null) setShown((now) => (now.type === type ? { type, range: 'today', captured: value } : now));
  };

  return (
    <DetailsPage
      tabs={
        <SectionTabs all={indicationTypes} active={type} labelOf={(tab) => indicators[tab].title} onChoose={open} />
      }
    >
      <RangedTitle
        title="Clinical Results"
        about={{
          icon: 'clipboard',
          title: 'Clinical Data',
          text: 'Welcome to the Clinical Data section! Here, you can get an overview of your latest health readings, including blood pressure, BMI, glucose and cholesterol. Simply tap on each tab/square to access a more detailed view of your data. ',
        }}
        range={range}
        onChoose={(next) => setShown({ type, range: next, captured: null })}
        onOpen={() => setShown({ ...shown, captured: null })}
      />
      <View {...fling}>
        <ResultPlace>
          <ClinicalSection key={type} {...shown} onAdd={() => void add()} />
        </ResultPlace>
      </View>
      <ViewAllButton
        text="View Data Source"
        of="clinical results"
        onPress={() => void Nav.push('/ClinicalDataSource')}
      />
    </DetailsPage>
  );
}
