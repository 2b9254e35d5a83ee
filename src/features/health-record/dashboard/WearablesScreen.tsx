import type { Summary } from '../../../clients/health-record/summary/Summary';
import { Nav } from '../../../core/Nav';
import { PrimarySolidButton } from '../../../kit/buttons/PrimarySolidButton';
import { NoDataSection } from '../NoDataSection';
import { PHRModule } from '../PHRModule';
import { tilesOf, WearableBlockLayout } from '../results/WearableBlockLayout';
import { ViewAllButton } from '../ViewAllButton';
import { Missing } from './Missing';
import { Section } from './Section';
import type { SectionProps } from './SectionProps';

const picture = 'qve_fitness_device_no_data';

/** Opens all that the device has measured. Ends when the member has seen it. */
export function openDeviceResults({ wearable }: Summary): Promise<unknown> {
  const { lastUpdated = 'Requires update', deviceName } = wearable ?? {};
  return Nav.push(`/WearableResultDetails?${new URLSearchParams({ lastUpdated, deviceName: deviceName ?? '' })}`);
}

export function WearablesScreen({ summary, reload }: SectionProps) {
  const { wearable, status } = summary;
  if (!wearable) {
    return (
      <Section title="Fitness Device: Not Connected">
        <Missing status={status.wearable}>
          <NotConnected reload={reload} />
        </Missing>
      </Section>
    );
  }
  const { deviceName, lastUpdated } = wearable;
  return (
    <Section title={deviceName || 'My Fitness Device'} subtitle={`Last updated: ${lastUpdated}`}>
      {tilesOf(wearable).length > 0 ? (
        <>
          <WearableBlockLayout wearable={wearable} />
          <ViewAllButton of="fitness device" onPress={() => void openDeviceResults(summary).then(reload)} />
        </>
      ) : (
        <NoDataSection
          imagePath={picture}
          title="Synchronizing results"
          text="Your device is connected, as soon as we have synchronized your fitness information you will see it here."
        />
      )}
    </Section>
  );
}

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
