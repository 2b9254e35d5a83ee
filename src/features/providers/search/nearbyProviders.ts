import { getProvidersByDiscipline } from '../../../clients/administrator/locator';
import type { Address } from '../../../clients/product/places/Address';
import type { Provider } from '../../../clients/virtual-care/bookings/Provider';
import { nullOnError } from '../../../core/log/nullOnError';
import { getCoverage, MedicalAidBloc } from '../../member';

interface Search {
  /** Codes of disciplines, separated by ",". */
  code: string | null;
  /** Codes of networks, separated by ","; null means all. */
  mapping?: string | null;
  place: Address;
}

const codesIn = (text: string | null): string[] => (text ? text.split(',') : []);

/** Practices near a place. The member's plan decides which ones are in her network; without a known plan all are found. */
export async function nearbyProviders({ code, mapping = null, place }: Search): Promise<Provider[]> {
  await nullOnError('get_coverage', getCoverage);
  return getProvidersByDiscipline({
    disciplineCodes: codesIn(code),
    latitude: place.latitude,
    longitude: place.longitude,
    networkType: codesIn(mapping),
    optionCode: MedicalAidBloc.currentCoverage?.resource?.grouping?.plan ?? null,
  });
}
