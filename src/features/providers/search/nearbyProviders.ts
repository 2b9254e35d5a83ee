import { getProvidersByDiscipline } from '../../../clients/administrator/locator';
import type { Address } from '../../../clients/product/places/Address';
import type { Provider } from '../../../clients/virtual-care/bookings/Provider';
import { getCoverage, MedicalAidBloc } from '../../member';

interface Search {
  /** Disciplines, separated by ",". */
  code: string | null;
  /** Kinds of network, in the same way; none means all. */
  mapping?: string | null;
  place: Address;
}

/** "014,015" is two codes, nothing is none. */
const codesIn = (text: string | null): string[] => (text ? text.split(',') : []);

/** The practices around a place, seen from the member's plan. */
export async function nearbyProviders({ code, mapping = null, place }: Search): Promise<Provider[]> {
  await getCoverage();
  return getProvidersByDiscipline({
    disciplineCodes: codesIn(code),
    latitude: place.latitude,
    longitude: place.longitude,
    networkType: codesIn(mapping),
    optionCode: MedicalAidBloc.currentCoverage?.resource?.grouping?.plan ?? null,
  });
}
