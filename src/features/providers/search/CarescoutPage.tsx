import { useEffect } from 'react';
import { query } from '../../../core/http/http';
import { launchOutsideApp } from '../../../core/launchOutsideApp';
import { usePage } from '../../../core/Nav';
import { configuration } from '../../../core/Variables';
import { ConsentGate } from '../../consents';
import { MedicalAidBloc } from '../../member';
import { ProviderLocatorWidget } from './ProviderLocatorWidget';

/** Where the edition has its own site for finding a provider. */
function siteAddress(): string | null {
  const { useProviderLocatorUrl, providerLocatorUrl } = configuration();
  if (!useProviderLocatorUrl || !providerLocatorUrl) return null;
  return `${providerLocatorUrl}?planCode=${query(MedicalAidBloc.currentCoverage?.resource?.grouping?.plan ?? '')}`;
}

/** Finds a provider: in the app, or on the edition's site for it. */
export function CarescoutPage() {
  const { close } = usePage();
  const site = siteAddress();
  useEffect(() => {
    if (site === null) return;
    void launchOutsideApp('provider_locator_url', site);
    close();
  }, [site, close]);
  return site === null && <ProviderLocatorWidget />;
}

/** The same page under the name that feeds use. It asks for the consents that the edition ties to the other name. */
export const CarescoutMain = () => (
  <ConsentGate name="/carescout">
    <CarescoutPage />
  </ConsentGate>
);
