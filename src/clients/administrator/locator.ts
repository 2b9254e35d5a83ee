import { recordsFromJson } from '../../core/records';
import { configuration, Variables } from '../../core/Variables';
import { checkStatus, parseReply, reportFailure } from '../call';
import type { Provider } from '../virtual-care/bookings/Provider';
import { VeltProvider } from './locator/VeltProvider';
import { administratorAddress, post } from './requests';

const RADIUS_KM = 10;

interface Search {
  disciplineCodes: string[];
  latitude: number | null;
  longitude: number | null;
  /** Kinds of network. An empty list means all. */
  networkType: string[];
  /** The code of the member's plan. */
  optionCode: string | null;
}

/**
 * The practices of some disciplines in the scheme's network, near a place. An edition for several schemes has no
 * network.
 */
export async function getProvidersByDiscipline({ networkType, ...search }: Search): Promise<Provider[]> {
  const { scheme, scheme_locked } = configuration();
  if (!scheme_locked) return [];
  const reply = post(administratorAddress('locate'), {
    countryCode: (Variables.locationEstimate?.country_code2 ?? 'za').toLowerCase(),
    ...search,
    proximity: RADIUS_KM,
    schemeCode: scheme,
    unitOfDistance: 'km',
    ...(networkType.length > 0 && { networkType }),
  });
  const read = (body: string) => recordsFromJson(VeltProvider, body);
  const practices = await reportFailure(
    'locator error',
    reply.then((answer) => parseReply(checkStatus(answer).text, read)),
  );
  return practices.map((practice) => practice.toProvider());
}
