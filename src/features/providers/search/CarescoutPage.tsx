import { useEffect, useState } from 'react';
import { query } from '../../../core/http/http';
import { LogUtils } from '../../../core/log/LogUtils';
import { usePage } from '../../../core/Nav';
import { links } from '../../../core/platform/links';
import { configuration } from '../../../core/Variables';
import { withTimeout } from '../../../core/withTimeout';
import { ComingPage } from '../../../kit/TablePage';
import { ConsentGate } from '../../consents/views';
import { loadPlanCode } from './loadPlanCode';
import { ProviderLocatorWidget } from './ProviderLocatorWidget';

const EVENT = 'provider_locator_url';

/** In milliseconds. After this time the search opens without her plan. */
const TIMEOUT = 5_000;

/** Does nothing if the member has left the page meanwhile. */
async function openSite(address: string, page: AbortSignal): Promise<void> {
  const plan = await withTimeout(TIMEOUT, EVENT, loadPlanCode);
  if (page.aborted) return;
  const site = `${address}?planCode=${query(plan ?? '')}`;
  void LogUtils.log(EVENT, site);
  await links.open(site);
}

/** Opens the edition's own provider search. The app's search shows if it has none, or if it doesn't open. */
export function CarescoutPage() {
  const { close } = usePage();
  const [address, setAddress] = useState(() => {
    const { useProviderLocatorUrl, providerLocatorUrl } = configuration();
    return useProviderLocatorUrl ? providerLocatorUrl : null;
  });
  useEffect(() => {
    if (!address) return;
    const page = new AbortController();
    openSite(address, page.signal)
      .then(
        () => close(),
        (error) => LogUtils.log(EVENT, error),
      )
      // As the home or a tab this page can't close.
      .finally(() => setAddress(null));
    return () => page.abort();
  }, [address, close]);
  return address ? <ComingPage /> : <ProviderLocatorWidget />;
}

/** Feeds use this second name. The edition's consents are configured for "/carescout". */
export const CarescoutMain = () => (
  <ConsentGate name="/carescout">
    <CarescoutPage />
  </ConsentGate>
);
