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
import { type IndicationType, indicationTypes, indicators } from './indicators';
import { RangedTitle } from './RangedTitle';
import { preloadGraph } from './useGraph';

const names = indicationTypes.map((type) => indicators[type].title);

/** Preloads the summary for the dashboard, which the member goes back to. If this fails, the dashboard retries. */
const reload = () => void preload(getSummaryData).catch(() => {});

/** Preloads the graphs of the other tabs. */
function loadOthers(open: IndicationType, range: GraphRange): void {
  for (const graph of indicationTypes) if (graph !== open) preloadGraph(graph, range);
}

export function ClinicalResultsDetails() {
  const [type, setType] = useState<IndicationType>('bmi');
  const [range, setRange] = useState<GraphRange>('year');
  /**
   * The value added last, shown until the member opens another tab or the period menu. `changes` counts added values: each
   * one reloads the graphs.
   */
  const [captured, setCaptured] = useState<string | null>(null);
  const [changes, setChanges] = useState(0);
  useEffect(reload, []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the other tabs are preloaded already, until a value is added
  useEffect(() => loadOthers(type, range), [range, changes]);

  const open = (next: IndicationType) => {
    if (next !== type) setCaptured(null);
    setType(next);
  };
  const fling = useSwipeBetween(indicationTypes, type, open);
  const showNew = (value: string | null) => {
    setChanges((count) => count + 1);
    if (value === null) return;
    setType(type);
    setRange('today');
    setCaptured(value);
  };

  return (
    <DetailsPage
      tabs={
        <SectionTabs
          names={names}
          active={indicators[type].title}
          onChoose={(name) => open(indicationTypes[names.indexOf(name)] ?? type)}
        />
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
        onChoose={setRange}
        onOpen={() => setCaptured(null)}
      />
      <View {...fling}>
        <ResultPlace>
          <ClinicalSection
            key={`${type} ${changes}`}
            type={type}
            range={range}
            captured={captured}
            onCaptured={showNew}
          />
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
