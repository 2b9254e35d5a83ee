import { type ComponentType, useCallback, useEffect, useState } from 'react';
import { type AppStatus, appStatus, changeState } from '../../core/AppStatus';
import { setLocation } from '../../core/location';
import { LogUtils } from '../../core/log/LogUtils';
import { useObserver } from '../../core/Observer';
import { TempData } from '../../core/stores/TempData';
import { TablePage } from '../../kit/TablePage';
import { TapRest } from '../../kit/TapRest';
import { LegalPage } from '../legal';
import { WelcomePage } from '../sign-in';
import { homeRoute } from './homeRoute';
import { MainBloc } from './MainBloc';
import { OnboardingIntro } from './OnboardingIntro';
import { SplashPage } from './SplashPage';
import { StartErrorPage } from './StartErrorPage';
import { WidgetWall } from './WidgetWall';

async function acceptTerms(): Promise<void> {
  // A full phone keeps nothing: the member goes on, and reads the terms again at the next start.
  await TempData.save('hasBeenOnboarded', 'done').catch((error) => LogUtils.log('onboarded', error));
  changeState('isLoggedOut');
}

const pages: Record<AppStatus, ComponentType> = {
  launching: SplashPage,
  loading: SplashPage,
  showOnBoardingPage: () => <OnboardingIntro onDone={() => changeState('showTerms')} />,
  showTerms: () => <LegalPage onAccept={acceptTerms} onLater={() => changeState('isLoggedOut')} />,
  isLoggedOut: () => <WelcomePage />,
  isLoggedIn: () => <TablePage name={homeRoute()} />,
  lightUser: () => <TablePage name="/home" />,
  showMedicationReminders: () => <TablePage name="/reminder-page" />,
  emptyPage: () => <TablePage name="/emptypage" />,
};

/** Runs the start-up when the page opens. Answers whether it failed, and the way to run it again. */
function useStart(): [boolean, () => void] {
  const [hasFailed, setHasFailed] = useState(false);
  const start = useCallback(() => {
    setHasFailed(false);
    MainBloc.instance.init().catch((error) => {
      void LogUtils.log('start', error);
      setHasFailed(true);
    });
  }, []);
  useEffect(() => {
    if (appStatus.latest === 'launching') start();
  }, [start]);
  // No page waits for it, so it comes after the first one.
  useEffect(() => {
    setLocation().catch((error) => LogUtils.log('set_location', error));
  }, []);
  return [hasFailed, start];
}

/** The first page of the app: whatever belongs to the state that the app is in. */
export function RoutePage() {
  const [hasFailed, start] = useStart();
  const status = useObserver(appStatus);
  const Page = pages[status];
  return (
    <WidgetWall>
      {hasFailed && status === 'launching' ? <StartErrorPage onReload={start} /> : <Page />}
      <TapRest key={status} />
    </WidgetWall>
  );
}
