import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import { type ReactNode, useCallback, useRef, useState } from 'react';
import { registerNewProfile, requestDeviceLinkURL } from '../../clients/health-score/wearables';
import { failureReasonIn } from '../../core/http/errorMessage';
import { hostOf, withoutQuery } from '../../core/http/webAddress';
import { LogUtils } from '../../core/log/LogUtils';
import { usePage } from '../../core/Nav';
import { own } from '../../core/records';
import { getColor } from '../../core/style';
import { configuration, getString, Variables } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { IconButton } from '../../kit/IconButton';
import { LoadState, useLoaded } from '../../kit/Load';
import { Page } from '../../kit/Page';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { useBack } from '../../kit/useBack';
import { WebViewWidget } from '../../kit/web/WebViewWidget';
import { identifyPerson } from '../accounts';
import { getVivraConsent } from '../wellness';
import { BeforePartnerPage } from './BeforePartnerPage';

const TITLE = 'Link a device';
const PICTURE = 'assets/images/qve_fitness_device_no_data.png';

/** Then the partner is told nothing, and neither the phone nor a device is linked. */
export const SAID_NO = 'You have said "No" to the wellness programme. Please change that under "Consent" first.';

/** The address of the page for linking a device, or the reason why there is none. */
async function findLinkPage(): Promise<{ address: string } | { problem: string }> {
  let problem = 'Could not read your consents';
  try {
    if ((await getVivraConsent()) === 'refused') return { problem: SAID_NO };
    problem = 'Could not get unique person id';
    await identifyPerson();
    if (!Variables.primaryUser?.uniquePersonId) return { problem };
    problem = 'Could not register profile for linking wearables';
    await registerNewProfile();
    problem = 'Error loading device integrations';
    return { address: await requestDeviceLinkURL() };
  } catch (error) {
    // `LoadState` leads on from these, whichever step failed.
    if (['no connection', 'signed out'].includes(failureReasonIn(error))) throw error;
    return { problem };
  }
}

/**
 * Whether the platform has redirected to its end page. "/dead-end" is not searched for in the query, because the first page
 * may have it there as a parameter.
 */
function isTheEnd(address: string): boolean {
  const returnUrl = own(configuration().views ?? {}, 'dead-end');
  return (
    withoutQuery(address)?.includes('/dead-end') ||
    (typeof returnUrl === 'string' && address.startsWith(returnUrl)) ||
    address.includes('RedirectToCallerPage')
  );
}

/** Shows its content once she has read what the health-data partner will know of her, and has tapped. */
export function AfterNotice({ children }: { children: ReactNode }) {
  const [isWanted, setIsWanted] = useState(false);
  if (isWanted) return children;
  return (
    <BeforePartnerPage
      appBar={<AppBarWidget title={TITLE} />}
      asset={PICTURE}
      heading="Let your steps count"
      text={`A partner of ${configuration().appName} collects the readings of your watch, scale or other device. So that it knows whose they are, we tell it your identity number.`}
      label="Choose a device"
      onPress={() => setIsWanted(true)}
    />
  );
}

export const LinkUserWearableWidget = () => (
  <AfterNotice>
    <LinkPage />
  </AfterNotice>
);

/** Links watches, scales and other devices to the health-data platform, on a page of the platform. */
export function LinkPage() {
  const { close } = usePage();
  const [found, tryAgain] = useLoaded(findLinkPage, null, 'once');
  if (typeof found === 'string') {
    return (
      <Page scrolls={false} flush appBar={<AppBarWidget />}>
        <LoadState state={found} onRetry={tryAgain} onCancel={() => close()} />
      </Page>
    );
  }
  if ('address' in found) return <DevicePage address={found.address} />;
  return <AlertPage title={getString().error} message={found.problem} buttons={[getString().ok]} success={false} />;
}

function DevicePage({ address }: { address: string }) {
  const { close } = usePage();
  return (
    <Page
      scrolls={false}
      flush
      appBar={
        <AppBarWidget
          backgroundColor={getColor('LinkUserWearableWidget', 'color1')}
          leading={
            <IconButton
              icon={ChevronLeft}
              label={getString().back}
              color={getColor('appBarWidget', 'color5')}
              onPress={() => close()}
            />
          }
        />
      }
    >
      <DeviceSite address={address} />
    </Page>
  );
}

function DeviceSite({ address }: { address: string }) {
  const { close } = usePage();
  const isLeaving = useRef(false);
  const leave = useCallback(async () => {
    if (isLeaving.current) return;
    isLeaving.current = true;
    const answer = await AlertPage.show(TITLE, '', ['Back to menu'], { asset: PICTURE });
    isLeaving.current = false;
    if (answer !== null) close();
  }, [close]);
  useBack(leave);

  const follow = (url: string) => {
    // A partner's path may hold her id.
    void LogUtils.log('link-wearables', hostOf(url));
    if (isTheEnd(url)) void leave();
  };
  return <WebViewWidget cancellable url={address} title={TITLE} onUrlChanged={follow} />;
}
