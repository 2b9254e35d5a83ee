import { type ComponentType, memo, useEffect, useState } from 'react';
import { type AppStatus, appStatus, changeState } from '../../core/AppStatus';
import { setLocation } from '../../core/location';
import { LogUtils } from '../../core/log/LogUtils';
import { Nav } from '../../core/Nav';
import { useObserver } from '../../core/Observer';
import { cloud } from '../../core/platform/cloud';
import { TempData } from '../../core/stores/TempData';
import { configuration, Variables } from '../../core/Variables';
import { whenIdle } from '../../core/whenIdle';
import { TablePage } from '../../kit/TablePage';
import { TapGuard } from '../../kit/TapGuard';
import { usePrefetch } from '../../kit/usePrefetch';
import { ConsentGate } from '../consents/views';
import { LegalPage } from '../legal/views';
import { NotificationsBloc } from '../notifications';
import { welcomeRoute } from '../sign-in';
import { WelcomePage } from '../sign-in/views';
import { clearFilesAndWebData } from './clearPrivateData';
import { HomeFrame } from './HomeFrame';
import { homeRoute, namedHome } from './homeRoute';
import { OnboardingIntro } from './OnboardingIntro';
import { StartErrorPage } from './StartErrorPage';
import { start, startUp } from './startUp';
import { WidgetWall } from './WidgetWall';

async function acceptTerms(): Promise<void> {
  cloud.begin();
  // If the storage is full, the member can go on. She sees the terms again at the next start.
  await TempData.save('hasBeenOnboarded', 'done').catch((error) => LogUtils.log('onboarded', error));
  changeState('isLoggedOut');
}

/** Skips the terms if the edition has none. */
const showTerms = (): void =>
  configuration().termsAndConditionsSummary ? changeState('showTerms') : void acceptTerms();

function Welcome() {
  usePrefetch('/login', namedHome());
  return <WelcomePage />;
}

/** Memoised, so that it doesn't render again when the start is over. */
const Home = memo(() => {
  const name = homeRoute();
  return (
    <ConsentGate name={name}>
      <HomeFrame name={name} />
    </ConsentGate>
  );
});

const pages: Record<AppStatus, ComponentType> = {
  launching: () => null,
  loading: () => null,
  showOnBoardingPage: () => <OnboardingIntro onDone={showTerms} />,
  showTerms: () => <LegalPage onAccept={acceptTerms} onLater={() => changeState('isLoggedOut')} />,
  isLoggedOut: Welcome,
  isLoggedIn: Home,
  lightUser: () => <HomeFrame name="/home" />,
  showMedicationReminders: () => <TablePage name="/reminder-page" />,
  emptyPage: () => <TablePage name="/emptypage" />,
};

/** Runs after the first page has rendered. It also gets the push token, which the home needs later. */
function beginWhatNoPageAwaits(): void {
  // The app may have been closed without a sign-out. Websites opened in it would still know the last member.
  if (!Variables.primaryUser) clearFilesAndWebData();
  void NotificationsBloc.instance;
  Nav.prefetch([welcomeRoute() ?? '/login']);
  setLocation().catch((error) => LogUtils.log('set_location', error));
}

/** The root page. It shows the page for the current app status. */
export function RoutePage() {
  const status = useObserver(appStatus);
  const hasFailed = useObserver(startUp) === 'failed';
  const isLaunching = status === 'launching';
  useEffect(() => {
    if (isLaunching && startUp.latest === 'over') void start();
  }, [isLaunching]);
  useEffect(() => whenIdle(beginWhatNoPageAwaits), []);

  // After a sign-in the welcome page stays until the home can be shown.
  const [shown, setShown] = useState(status);
  if (shown !== status && !(isLaunching && shown === 'isLoggedOut')) setShown(status);
  const Page = pages[shown];
  return (
    <WidgetWall>
      {hasFailed && isLaunching ? <StartErrorPage onReload={() => void start()} /> : <Page />}
      <TapGuard key={status} />
    </WidgetWall>
  );
}
