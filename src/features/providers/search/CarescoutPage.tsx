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

/** Where the edition has its own site for finding a provider. */
function siteAddress(): string | null {
  const { useProviderLocatorUrl, providerLocatorUrl } = configuration();
  if (!useProviderLocatorUrl || !providerLocatorUrl) return null;
  return `${providerLocatorUrl}?planCode=${query(MedicalAidBloc.currentCoverage?.resource?.grouping?.plan ?? '')}`;
}

/** Finds a provider: on the edition's site for it where that opens, else in the app. */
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

/** The same page under the name that feeds use. It asks for the consents that the edition ties to the other name. */
export const CarescoutMain = () => (
  <ConsentGate name="/carescout">
    <CarescoutPage />
  </ConsentGate>
);
