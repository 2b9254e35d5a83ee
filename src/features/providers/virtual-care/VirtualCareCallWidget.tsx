import { useEffect, useState } from 'react';
import { joinQueue } from '../../../clients/virtual-care/queue';
import { isAndroid } from '../../../core/getOS';
import { failedResult, failureReasonIn, messageForReason } from '../../../core/http/errorMessage';
import { nullOnError } from '../../../core/log/nullOnError';
import type { User } from '../../../core/models/User';
import { Nav, usePage } from '../../../core/Nav';
import { useObserver } from '../../../core/Observer';
import { Permissions } from '../../../core/Permissions';
import { type BrowserTab, browserTab } from '../../../core/platform/browserTab';
import { useScreenOn } from '../../../core/platform/screen';
import { onMemberChange } from '../../../core/session';
import { getColor } from '../../../core/style';
import { configuration, getString } from '../../../core/Variables';
import { oneAtATime } from '../../../forms/oneAtATime';
import { LoadingWidget } from '../../../kit/loading/LoadingWidget';
import { Page } from '../../../kit/Page';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { preventInterruption } from '../../../kit/untilUserIdle';
import { Task } from '../../../kit/useTask';
import { WebViewPage } from '../../../kit/web/WebViewPage';
import { ConsentGate } from '../../consents/views';
import { UserSelectorWidget } from '../../family/views';
import { queueEntry } from './queueEntry';

const PATH = 'virtual-care';
const KEY = 'VirtualCareCallWidget';
const FAILED = 'Cannot start call';

/** On an iPhone only the phone's own browser lets a call use the camera. Elsewhere the call is shown in this page. */
const tab = isAndroid ? null : browserTab;

interface Props {
  /** The request to join the queue. */
  queue: Task;
  /** Its answer: the address of the call, or null if there is none. */
  joining: Promise<string | null>;
  /** Receives the address of the call once it is shown. */
  callStarted: (address: string) => void;
}

/** Waits in a doctor's queue, then shows the call. Closing the page leaves the queue or the call. */
export function VirtualCareCallWidget({ queue, joining, callStarted }: Props) {
  const { close } = usePage();
  const { virtualConsultation } = getString();
  const text = useObserver(queue.loading) ?? virtualConsultation;
  const [address, setAddress] = useState<string | null>(null);
  useScreenOn();
  useEffect(preventInterruption, []);
  useEffect(() => queue.cancel, [queue]);
  useEffect(() => void joining.then((call) => (call ? setAddress(call) : close())), [joining, close]);

  if (!address) return <Waiting text={text} onCancel={() => close()} />;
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

/** Puts the patient into the doctor's queue. Null if the member cancels, or if it fails: then she is told why. */
async function join(queue: Task, patient: User, practiceNumber: string): Promise<string | null> {
  const enter = async (signal: AbortSignal) => {
    const entry = await queueEntry(patient, practiceNumber);
    if (signal.aborted) return null;
    queue.loading.setValue('Initiating call');
    return joinQueue(entry, signal);
  };
  try {
    return await queue.run(enter, getString().loadingCall);
  } catch (failure) {
    const reason = failureReasonIn(failure);
    if (reason !== 'cancelled') void AlertPage.showRefusal(FAILED, failedResult(failure, messageForReason(reason)));
    return null;
  }
}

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
    const consents = await ConsentGate.askFirst(PATH);
    // She may have said "No", so only another tap of hers tells the partner who she is.
    if (consents === 'left' || (consents === 'answered' && user)) return;
    const patient = user ?? (await UserSelectorWidget.getUser(getString().whoWouldYouLikeToMakeThisConsulationFor));
    if (!patient) return;
    if (!(await mayBeSeen()))
      return AlertPage.showFailure(FAILED, 'Please allow the camera and the microphone in the settings of this phone.');
    // The tap joins, not the page: that would join again whenever it loads.
    const queue = new Task();
    const joining = join(queue, patient, practiceNumber);
    return Nav.push(PATH, <VirtualCareCallWidget queue={queue} joining={joining} callStarted={callStarted} />);
  });
  return call;
};
