import { getProvidersByDiscipline } from '../../../clients/administrator/locator';
import type { Address } from '../../../clients/product/places/Address';
import type { Provider } from '../../../clients/virtual-care/bookings/Provider';
import { loadPlanCode } from './loadPlanCode';

interface Search {
  /** Codes of disciplines, separated by ",". */
  code: string | null;
  /** Codes of networks, separated by ","; null means all. */
  mapping?: string | null;
  place: Address;
}

const codesIn = (text: string | null): string[] => (text ? text.split(',') : []);

/** Practices near a place, in the network of the member's plan. Without a known plan all are found. */
export async function nearbyProviders({ code, mapping = null, place }: Search): Promise<Provider[]> {
  const optionCode = await loadPlanCode();
  return getProvidersByDiscipline({
    disciplineCodes: codesIn(code),
    latitude: place.latitude,
    longitude: place.longitude,
    networkType: codesIn(mapping),
    optionCode,
  });
}
