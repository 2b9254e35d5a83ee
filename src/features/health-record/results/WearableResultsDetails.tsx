import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { View } from 'react-native';
import type { GraphRange } from '../../../clients/health-record/GraphRange';
import { getWearables } from '../../../clients/health-record/wearables';
import { today } from '../../../core/days';
import { invalidate } from '../../../core/invalidate';
import { usePage } from '../../../core/Nav';
import { useLoaded } from '../../../kit/Load';
import { untilUserIdle } from '../../../kit/untilUserIdle';
import { DetailsPage } from '../DetailsPage';
import { PHRModule } from '../PHRModule';
import { ResultPlace, ResultState } from '../ResultState';
import { SectionTabs } from '../SectionTabs';
import { useSwipeBetween } from '../useSwipeBetween';
import { MetricSection } from './MetricSection';
import { type Metric, metricNames, metrics } from './metrics';
import { RangedTitle } from './RangedTitle';

/**
 * Everything that the fitness device has measured. The page's arguments are the device's name and the time of its last
 * update, both from the summary.
 */
export function WearableResultsDetails() {
  const { lastUpdated = 'Requires update', deviceName } = usePage().args;
  const [metric, setMetric] = useState<Metric>('heartRate');
  const [range, setRange] = useState<GraphRange>('year');
  // The day is part of the request, so that "today" reloads after midnight.
  const [wearable, tryAgain] = useLoaded(getWearables, { dateType: range, day: today() });
  const fling = useSwipeBetween(metricNames, metric, setMetric);
  const device = typeof wearable === 'string' ? null : wearable;
  const [wasConnected, setConnected] = useState(false);
  // Only an empty year means that no device is connected. It may just have sent nothing in a shorter period.
  const isConnected = device && (range === 'year' || !device.isEmpty) ? !device.isEmpty : wasConnected;
  if (isConnected !== wasConnected) setConnected(isConnected);
  useLinking(range === 'year' && device?.isEmpty === true);
  return (
    <DetailsPage
      tabs={<SectionTabs all={metricNames} active={metric} labelOf={(tab) => metrics[tab].tab} onChoose={setMetric} />}
    >
      <RangedTitle
        title={device?.deviceName || deviceName || 'My Device'}
        about={{
          icon: 'watch',
          title: 'My Fitness Device',
          text: 'Your fitness device needs to be synced with the app to track your health status and physical activity levels. Make sure to keep your device charged and synced daily for the most accurate insights.',
        }}
        range={range}
        onChoose={setRange}
      />
      <ResultPlace>
        {typeof wearable === 'string' ? (
          <ResultState
            state={wearable}
            failure="Something went wrong and your wearable data could not be fetched at this moment"
            onRetry={tryAgain}
          />
        ) : (
          <View {...fling}>
            <MetricSection
              metric={metric}
              range={range}
              data={wearable[metrics[metric].place]}
              isConnected={isConnected}
              lastUpdated={lastUpdated}
            />
          </View>
        )}
      </ResultPlace>
    </DetailsPage>
  );
}

/**
 * If a whole year has no values, opens the page for linking a device, once. It waits until the member is idle on this
 * page, and reloads when she comes back.
 */
function useLinking(hasNothing: boolean): void {
  const hasAsked = useRef(false);
  const ask = useCallback(() => {
    if (!hasNothing || hasAsked.current) return;
    const left = new AbortController();
    void untilUserIdle().then(() => {
      if (left.signal.aborted) return;
      hasAsked.current = true;
      void PHRModule.connectWearableDeviceFunction().then(invalidate);
    });
    return () => left.abort();
  }, [hasNothing]);
  useFocusEffect(ask);
}
