import { type ComponentType, useEffect, useState } from 'react';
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
import { TapRest } from '../../kit/TapRest';
import { useFetchAhead } from '../../kit/useFetchAhead';
import { ConsentGate } from '../consents/views';
import { LegalPage } from '../legal/views';
import { NotificationsBloc } from '../notifications';
import { welcomeRoute } from '../sign-in';
import { WelcomePage } from '../sign-in/views';
import { HomeFrame } from './HomeFrame';
import { homeRoute, namedHome } from './homeRoute';
import { OnboardingIntro } from './OnboardingIntro';
import { removeRemains } from './removeTraces';
import { StartErrorPage } from './StartErrorPage';
import { start, startUp } from './startUp';
import { WidgetWall } from './WidgetWall';

async function acceptTerms(): Promise<void> {
  cloud.begin();
  // A full phone keeps nothing: the member goes on, and reads the terms again at the next start.
  await TempData.save('hasBeenOnboarded', 'done').catch((error) => LogUtils.log('onboarded', error));
  changeState('isLoggedOut');
}

/** An edition without terms has nothing to accept. */
const showTerms = (): void =>
  configuration().termsAndConditionsSummary ? changeState('showTerms') : void acceptTerms();

function Welcome() {
  useFetchAhead('/login', namedHome());
  return <WelcomePage />;
}

function Home() {
  const name = homeRoute();
  return (
    <ConsentGate name={name}>
      <HomeFrame>
        <TablePage name={name} />
      </HomeFrame>
    </ConsentGate>
  );
}

const pages: Record<AppStatus, ComponentType> = {
  launching: () => null,
  loading: () => null,
  showOnBoardingPage: () => <OnboardingIntro onDone={showTerms} />,
  showTerms: () => <LegalPage onAccept={acceptTerms} onLater={() => changeState('isLoggedOut')} />,
  isLoggedOut: Welcome,
  isLoggedIn: Home,
  lightUser: () => (
    <HomeFrame>
      <TablePage name="/home" />
    </HomeFrame>
  ),
  showMedicationReminders: () => <TablePage name="/reminder-page" />,
  emptyPage: () => <TablePage name="/emptypage" />,
};

/** The home needs the push token; by then it has been looked for. */
function beginWhatNoPageAwaits(): void {
  // The app may have been closed without a sign-out: the first site that the next person opens would still know the member.
  if (!Variables.primaryUser) removeRemains();
  void NotificationsBloc.instance;
  Nav.fetchAhead([welcomeRoute() ?? '/login']);
  setLocation().catch((error) => LogUtils.log('set_location', error));
}

/** The first page of the app: whatever belongs to the state that the app is in. */
export function RoutePage() {
  const status = useObserver(appStatus);
  const hasFailed = useObserver(startUp) === 'failed';
  const isLaunching = status === 'launching';
  useEffect(() => {
    if (isLaunching && startUp.latest === 'over') void start();
  }, [isLaunching]);
  useEffect(() => whenIdle(beginWhatNoPageAwaits), []);

  // Whoever comes in by the welcome page sees it until the home can be drawn.
  const [shown, setShown] = useState(status);
  if (shown !== status && !(isLaunching && shown === 'isLoggedOut')) setShown(status);
  const Page = pages[shown];
  return (
    <WidgetWall>
      {hasFailed && isLaunching ? <StartErrorPage onReload={() => void start()} /> : <Page />}
      <TapRest key={status} />
    </WidgetWall>
  );
}
