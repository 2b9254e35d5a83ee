import { useEffect, useState } from 'react';
import { joinQueue } from '../../../clients/virtual-care/queue';
import { isAndroid } from '../../../core/getOS';
import { messageForReason } from '../../../core/http/errorMessage';
import { nullOnError } from '../../../core/log/nullOnError';
import type { User } from '../../../core/models/User';
import { Nav, usePage } from '../../../core/Nav';
import { Permissions } from '../../../core/Permissions';
import { type BrowserTab, browserTab } from '../../../core/platform/browserTab';
import { useScreenOn } from '../../../core/platform/screen';
import { onMemberChange } from '../../../core/session';
import { getColor } from '../../../core/style';
import { configuration, getString } from '../../../core/Variables';
import { oneAtATime } from '../../../forms/oneAtATime';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { useLoaded } from '../../../kit/Load';
import { LoadingWidget } from '../../../kit/loading/LoadingWidget';
import { Page } from '../../../kit/Page';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { SignedOutNotice } from '../../../kit/prompts/LoadFailed';
import { preventInterruption } from '../../../kit/untilUserIdle';
import { WebViewPage } from '../../../kit/web/WebViewPage';
import { UserSelectorWidget } from '../../family/views';
import { queueEntry } from './queueEntry';

const PATH = 'virtual-care';
const KEY = 'VirtualCareCallWidget';
const FAILED = 'Cannot start call';

/** On an iPhone only the phone's own browser lets a call use the camera. Elsewhere the call is shown in this page. */
const tab = isAndroid ? null : browserTab;

interface Props {
  practiceNumber: string;
  patient: User;
  /** Receives the address of the call once it is shown. */
  callStarted: (address: string) => void;
}

/** Waits in a doctor's queue, then shows the call. Closing the page leaves the queue or the call. */
export function VirtualCareCallWidget({ practiceNumber, patient, callStarted }: Props) {
  const { close } = usePage();
  const { loadingCall, virtualConsultation, ok } = getString();
  const [text, setText] = useState(loadingCall);
  const join = async (_: null, signal: AbortSignal) => {
    const entry = await queueEntry(patient, practiceNumber);
    if (signal.aborted) return null;
    setText('Initiating call');
    return { address: await joinQueue(entry, signal) };
  };
  const [call] = useLoaded(join, null, 'fresh');
  useScreenOn();
  useEffect(preventInterruption, []);

  if (call === 'loading') return <Waiting text={text} onCancel={() => close()} />;
  if (call === 'signed out') {
    return (
      <Page flush scrolls={false} appBar={<AppBarWidget title={virtualConsultation} />}>
        <SignedOutNotice />
      </Page>
    );
  }
  if (typeof call === 'string')
    return <AlertPage title={FAILED} message={messageForReason(call)} buttons={[ok]} success={false} />;
  const { address } = call;
  if (tab) return <InTab tab={tab} address={address} callStarted={callStarted} />;
  return (
    <WebViewPage
      title={virtualConsultation}
      url={address}
      callHosts={configuration().virtualCareHosts.split(',').filter(Boolean)}
      onLoaded={() => callStarted(address)}
    />
  );
}

const Waiting = ({ text, onCancel }: { text: string; onCancel?: () => void }) => (
  <Page flush scrolls={false}>
    <LoadingWidget text={text} onCancel={onCancel} />
  </Page>
);

/** Lies behind the browser tab, and closes with it. */
function InTab({ tab, address, callStarted }: Pick<Props, 'callStarted'> & { tab: BrowserTab; address: string }) {
  const { close } = usePage();
  useEffect(() => {
    const colours = { bar: getColor(KEY, 'color1'), controls: getColor(KEY, 'color5') };
    const show = async () => {
      await tab.open(address, colours);
      callStarted(address);
    };
    void nullOnError('virtual_care_tab', show).then(() => close());
  }, [tab, address, callStarted, close]);
  return <Waiting text={getString().virtualConsultation} />;
}

/** On Android the web view can use the camera and microphone only if the app may. Other browsers ask for themselves. */
const mayBeSeen = async (): Promise<boolean> =>
  !isAndroid ||
  ((await Permissions.requestAudioPermission()) === true && (await Permissions.requestCameraPermission()) === true);

let once = oneAtATime();
// A promise that a sign-out cut off never settles, and would block the next member's calls.
onMemberChange(() => {
  once = oneAtATime();
});

/**
 * The only way into a video call. Asks for the patient if `user` is null. Returns the address of the call after the member
 * has left it, or null if it never started.
 */
VirtualCareCallWidget.start = async (
  practiceNumber: string | null,
  user: User | null = null,
): Promise<string | null> => {
  let call: string | null = null;
  const callStarted = (address: string) => {
    call = address;
  };
  await once(async () => {
    if (!practiceNumber) return;
    const patient = user ?? (await UserSelectorWidget.getUser(getString().whoWouldYouLikeToMakeThisConsulationFor));
    if (!patient) return;
    if (!(await mayBeSeen()))
      return AlertPage.showFailure(FAILED, 'Please allow the camera and the microphone in the settings of this phone.');
    return Nav.push(
      PATH,
      <VirtualCareCallWidget practiceNumber={practiceNumber} patient={patient} callStarted={callStarted} />,
    );
  });
  return call;
};
