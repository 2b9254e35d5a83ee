import Bell from 'lucide-react-native/icons/bell';
import { type ReactElement, useEffect, useState } from 'react';
import { Nav, usePage } from '../../core/Nav';
import { getColor } from '../../core/style';
import { AppBarWidget } from '../AppBarWidget';
import { PrimaryOutlineButton } from '../buttons/PrimaryOutlineButton';
import { WhiteOutlineButton } from '../buttons/WhiteOutlineButton';
import { WideButtonPrimarySolid } from '../buttons/WideButtonPrimarySolid';
import { BrandingWidget } from '../cards/BrandingWidget';
import { IconButton } from '../IconButton';
import { Introduction } from '../Introduction';
import { ListHeaderWidget } from '../lists/ListHeaderWidget';
import { ComingSoonPage } from '../loading/ComingSoonPage';
import { LoadingPage } from '../loading/LoadingPage';
import { Page } from '../Page';
import { AlertPage } from '../prompts/AlertPage';
import { EmptyStateWidget } from '../prompts/EmptyStateWidget';
import { ErrorPage } from '../prompts/ErrorPage';
import { SuccessWidget } from '../prompts/SuccessWidget';
import { showInfoPopup } from '../prompts/showInfoPopup';
import { Text } from '../Text';
import { Task } from '../useTask';
import { contents } from './contents';

function Success() {
  const { close } = usePage();
  const description = 'We have your claim and will answer within five days';
  const reference = { label: 'Reference number:', number: 'C100234' };
  return <SuccessWidget title="Add a claim" heading="Success" {...{ reference, description }} onPress={close} />;
}

function Failure() {
  const { close } = usePage();
  const description = 'Your claim did not reach us. Please try again';
  return <ErrorPage title="Add a claim" heading="Error" description={description} label="Got it" onPress={close} />;
}

function Empty() {
  const { close } = usePage();
  return (
    <EmptyStateWidget showAppBar message="We have no claims from you for these dates" label="Back" onPress={close} />
  );
}

function Busy() {
  const [task] = useState(() => new Task());
  useEffect(() => void task.run(() => new Promise(() => {}), 'Loading your claims').catch(() => {}), [task]);
  return (
    <LoadingPage task={task} cancellable popOnCancel>
      <Success />
    </LoadingPage>
  );
}

function Introduced() {
  const { close } = usePage();
  const pages = [
    { title: 'Your cover', text: 'What is left of each benefit' },
    { title: 'Your claims', text: 'What we paid' },
  ];
  return <Introduction pages={pages} onDone={close} lastLabel="Got it" appBar={<AppBarWidget title="Benefits" />} />;
}

/** A page with all its parts. */
function Parts() {
  const actions = (
    <IconButton icon={Bell} label="Notifications" color={getColor('appBarWidget', 'color5')} onPress={() => {}} />
  );
  return (
    <Page
      appBar={<AppBarWidget title="Request an authorisation for a stay in hospital" actions={actions} />}
      band={<BrandingWidget />}
      pinned={<WideButtonPrimarySolid label="Next step" onPress={() => {}} />}
    >
      <Text>The content scrolls between the bar and the pinned button.</Text>
    </Page>
  );
}

const ActionOnBar = () => (
  <Page
    flush
    appBar={
      <AppBarWidget
        title="Claims"
        showHelpButton={false}
        actions={<WhiteOutlineButton onBar label="Export" onPress={() => {}} />}
      />
    }
  >
    <ListHeaderWidget title="The title stays in the middle" />
  </Page>
);

const open = (page: ReactElement) => () => void Nav.push('/gallery-example', page);

function askToLogOut(): void {
  const actions = (close: () => void) => (
    <>
      <PrimaryOutlineButton label="Cancel" onPress={close} />
      <PrimaryOutlineButton label="Continue" onPress={close} />
    </>
  );
  showInfoPopup('Logout', 'This will log you out', actions, { secondRowText: 'You will need your password again' });
}

/** The pages and dialogs of the kit, and how the gallery opens each. */
export const pages: Readonly<Record<string, () => void>> = {
  'Page and AppBarWidget': open(<Parts />),
  'AppBarWidget with an action': open(<ActionOnBar />),
  'AlertPage, success': () => void AlertPage.show('Success', 'Your details are up to date', ['OK']),
  'AlertPage, error': () =>
    void AlertPage.show("We couldn't log you in", 'Please check your details', ['Try again', 'Forgot password'], {
      success: false,
      hasBackButton: true,
    }),
  SuccessWidget: open(<Success />),
  ErrorPage: open(<Failure />),
  EmptyStateWidget: open(<Empty />),
  Introduction: open(<Introduced />),
  LoadingPage: open(<Busy />),
  ComingSoonPage: open(<ComingSoonPage url="/product/pages/coming-soon" />),
  showInfoPopup: askToLogOut,
  ...contents,
};
