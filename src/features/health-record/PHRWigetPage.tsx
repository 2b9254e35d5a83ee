import { useEffect, useState } from 'react';
import { getColor } from '../../core/style';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { SkeletonRows } from '../../kit/loading/SkeletonRows';
import { Page } from '../../kit/Page';
import { PHRHomeScreen } from './dashboard/PHRHomeScreen';
import { GetStartedScreen } from './setup/GetStartedScreen';
import { OnboardingScreen } from './setup/OnboardingScreen';
import { getSharedPreferences, type WrapperScreenState } from './WrapperScreenState';

/** The health record. On the first visit an introduction and the setup come before the dashboard. */
export function PHRWigetPage() {
  const [screen, setScreen] = useState<WrapperScreenState | null>(null);
  useEffect(() => void getSharedPreferences().then(setScreen), []);
  const appBar = (
    <AppBarWidget title="Personal Health Record" backgroundColor={getColor('HealthRecordsWidget', 'color1')} />
  );
  if (screen === 'onboarding') return <OnboardingScreen appBar={appBar} onDone={() => setScreen('setup')} />;
  if (screen === 'setup') return <GetStartedScreen appBar={appBar} onDone={() => setScreen('homeScreen')} />;
  if (screen) return <PHRHomeScreen appBar={appBar} />;
  return (
    <Page scrolls={false} appBar={appBar}>
      <SkeletonRows />
    </Page>
  );
}
