import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Constants } from '../../core/Constants';
import { withoutQuery } from '../../core/http/webAddress';
import { nullOnError } from '../../core/log/nullOnError';
import { logData } from '../../core/log/usageLog';
import { usePage } from '../../core/Nav';
import { browserTab } from '../../core/platform/browserTab';
import { links } from '../../core/platform/links';
import { boldText, getColor, textStyleColor, xlargeText } from '../../core/style';
import { configuration, getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { WhiteOutlineButton } from '../../kit/buttons/WhiteOutlineButton';
import { Emblem } from '../../kit/drawings/Emblem';
import { Spinner } from '../../kit/drawings/Spinner';
import { LoadState, useLoaded } from '../../kit/Load';
import { Page } from '../../kit/Page';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { Text } from '../../kit/Text';
import { findStore } from './findStore';
import { SSLPinning } from './SSLPinning';

const KEY = 'ShopLandingPage';
const EVENT = 'zoz_store';

/** Time to read the notice. */
const NOTICE_TIME = 2000;
/** Time for this page to slide away. */
const CLOSING_TIME = 500;

async function prepare(): Promise<{ address: string; isTrusted: boolean }> {
  const address = await findStore();
  // The query is not logged, because it may sign in anyone who has it.
  void logData('/zoz-store', withoutQuery(address) ?? '');
  return { address, isTrusted: await SSLPinning.sslValid(address) };
}

/** Tells the member that she is leaving for the partner's shop, and opens it. */
export function ZozStoreWidget() {
  const [store, tryAgain] = useLoaded(prepare, null, 'once');
  if (store === 'loading') return <Notice address={null} />;
  if (typeof store !== 'string' && store.isTrusted) return <Notice address={store.address} />;
  if (store === 'no connection' || store === 'signed out') {
    return (
      <Page scrolls={false} flush appBar={<AppBarWidget title="Shop" backgroundColor={getColor(KEY, 'color1')} />}>
        <LoadState state={store} onRetry={tryAgain} />
      </Page>
    );
  }
  const { error, ok, tryAgainContactSupport } = getString();
  const title = typeof store === 'string' ? error : 'Error Code S1';
  return <AlertPage title={title} message={tryAgainContactSupport} buttons={[ok]} success={false} />;
}

/** Opens the shop in the phone's browser after the notice. */
function useHandOff(address: string | null): void {
  const { close } = usePage();
  useEffect(() => {
    if (!address || !browserTab) return;
    const { open } = browserTab;
    const colours = { bar: getColor(KEY, 'color1'), controls: getColor(KEY, 'color5') };
    const reading = setTimeout(() => {
      close();
      setTimeout(() => void nullOnError(EVENT, () => open(address, colours)), CLOSING_TIME);
    }, NOTICE_TIME);
    return () => clearTimeout(reading);
  }, [address, close]);
}

function Notice({ address }: { address: string | null }) {
  const { close } = usePage();
  const { appName } = configuration();
  useHandOff(address);
  const isReady = address !== null && browserTab === null;
  const enter = () => {
    void nullOnError(EVENT, () => links.open(address ?? ''));
    close();
  };
  return (
    <Page
      centred
      appBar={
        <AppBarWidget
          automaticallyImplyLeading={false}
          backgroundColor={getColor(KEY, 'color1')}
          title={<WhiteOutlineButton onBar label={`Back to ${appName}`} onPress={() => close()} />}
        />
      }
    >
      <View style={[styles.card, { minWidth: Constants.maxWidth / 2, backgroundColor: getColor(KEY, 'color7') }]}>
        {!isReady && <Spinner />}
        <Text heading={1} aria-live="polite" style={[xlargeText, boldText, textStyleColor(KEY, 'color5'), styles.text]}>
          {`Ready to save BIG?\nYou're moving from ${appName} to the Zoz e-commerce platform`}
        </Text>
        <Emblem asset="assets/images/zoz_logo.png" size={100} onDark />
        {isReady && <WhiteOutlineButton label="Go to the shop" onPress={enter} />}
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  card: { maxWidth: 260, alignItems: 'center', gap: 20, padding: 20, borderRadius: 14 },
  text: { textAlign: 'center' },
});
