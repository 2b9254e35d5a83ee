import type { Summary } from '../../../clients/health-record/summary/Summary';
import { Nav } from '../../../core/Nav';
import { PrimarySolidButton } from '../../../kit/buttons/PrimarySolidButton';
import { NoDataSection } from '../NoDataSection';
import { PHRModule } from '../PHRModule';
import { tilesOf, WearableBlockLayout } from '../results/WearableBlockLayout';
import { ViewAllButton } from '../ViewAllButton';
import { Section } from './Section';
import type { SectionProps } from './SectionProps';
import { SummaryPart } from './SummaryPart';

const picture = 'qve_fitness_device_no_data';
const NO_DATE = 'Requires update';

export const deviceNameIn = ({ wearable }: Summary, otherwise = 'My Device'): string =>
  (typeof wearable !== 'string' && wearable.deviceName) || otherwise;

/** Opens everything that the device has measured. Resolves when the member comes back. */
export function openDeviceResults({ wearable }: Summary): Promise<unknown> {
  const { lastUpdated, deviceName } = typeof wearable === 'string' ? {} : wearable;
  const known = { lastUpdated: lastUpdated ?? NO_DATE, deviceName: deviceName ?? '' };
  return Nav.push(`/WearableResultDetails?${new URLSearchParams(known)}`);
}

export function WearablesScreen({ summary, reload }: SectionProps) {
  const { wearable, hasLinkedWearables } = summary;
  const isUnlinked = wearable === 'none' && hasLinkedWearables === 'none';
  const title = isUnlinked ? 'Fitness Device: Not Connected' : deviceNameIn(summary, 'My Fitness Device');
  const subtitle = typeof wearable === 'string' ? undefined : `Last updated: ${wearable.lastUpdated ?? NO_DATE}`;
  const nothing = (
    <SummaryPart part={hasLinkedWearables} none={<NotConnected reload={reload} />}>
      {() => <Synchronizing />}
    </SummaryPart>
  );
  return (
    <Section title={title} subtitle={subtitle}>
      <SummaryPart part={wearable} none={nothing}>
        {(device) =>
          tilesOf(device).length > 0 ? (
            <>
              <WearableBlockLayout wearable={device} />
              <ViewAllButton of="fitness device" onPress={() => void openDeviceResults(summary).then(reload)} />
            </>
          ) : (
            <Synchronizing />
          )
        }
      </SummaryPart>
    </Section>
  );
}

const Synchronizing = () => (
  <NoDataSection
    imagePath={picture}
    title="Synchronizing results"
    text="Your device is connected, as soon as we have synchronized your fitness information you will see it here."
  />
);

const NotConnected = ({ reload }: Pick<SectionProps, 'reload'>) => (
  <NoDataSection
    imagePath={picture}
    title="Unlock your fitness device"
    text={
      'This section is currently locked as you have no device connected.\n\nTo unlock this section, connect your fitness device such as a wearable (Garmin, Fitbit, etc.) or fitness app (Apple Health, GoogleFit, etc.).'
    }
  >
    <PrimarySolidButton
      label="Connect now"
      onPress={() => void PHRModule.connectWearableDeviceFunction().then(reload)}
    />
  </NoDataSection>
);
