import { useEffect, useState } from 'react';
import { query } from '../../../core/http/http';
import { LogUtils } from '../../../core/log/LogUtils';
import { usePage } from '../../../core/Nav';
import { links } from '../../../core/platform/links';
import { configuration } from '../../../core/Variables';
import { ConsentGate } from '../../consents/views';
import { MedicalAidBloc } from '../../member';
import { ProviderLocatorWidget } from './ProviderLocatorWidget';

const EVENT = 'provider_locator_url';

/** The edition's own provider search, if it has one. */
function siteAddress(): string | null {
  const { useProviderLocatorUrl, providerLocatorUrl } = configuration();
  if (!useProviderLocatorUrl || !providerLocatorUrl) return null;
  return `${providerLocatorUrl}?planCode=${query(MedicalAidBloc.currentCoverage?.resource?.grouping?.plan ?? '')}`;
}

/** Opens the edition's own provider search. If it has none, or it doesn't open, the app's search shows. */
export function CarescoutPage() {
  const { close } = usePage();
  const [site, setSite] = useState(siteAddress);
  useEffect(() => {
    if (site === null) return;
    void LogUtils.log(EVENT, site);
    links.open(site).then(
      () => close(),
      (error) => {
        void LogUtils.log(EVENT, error);
        setSite(null);
      },
    );
  }, [site, close]);
  return site === null && <ProviderLocatorWidget />;
}

/** Feeds use this second name. The edition's consents are configured for "/carescout". */
export const CarescoutMain = () => (
  <ConsentGate name="/carescout">
    <CarescoutPage />
  </ConsentGate>
);
