import { type ProviderLocatorCategory, SpecialityMapping } from './providers/ProviderLocatorCategory';
import { callProduct, schemeAddress } from './requests';

/** The kinds of provider that a member can search for. Works without a sign-in too. */
export const getProviderLocatorCategories = (): Promise<ProviderLocatorCategory[]> =>
  callProduct(schemeAddress('specialties', 'mapping'), (body) => SpecialityMapping.fromJson(body).specialities, {
    event: 'get_provider_locator_categories',
  });
