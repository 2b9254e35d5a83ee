import { below, json, open, queryOf, type Route } from './router.ts';
import { allTowns, findTown, searchable } from './towns.ts';

/** Search for places, and their names and positions. */
export const places: Route[] = below('/product/maps/api', [
  open('GET', '/place/autocomplete/json', (call) => {
    const wanted = searchable(queryOf(call).input).replace(/[{}]/g, '').trim();
    const found = allTowns.filter(({ suburb, name }) => searchable(`${suburb}, ${name}`).includes(wanted));
    const predictions = found.map((town) => {
      const description = describe(town);
      const matched = { offset: searchable(description).indexOf(wanted), length: wanted.length };
      return { place_id: String(town.code), description, matched_substrings: [matched] };
    });
    return json({ predictions });
  }),
  open('GET', '/place/details/json', (call) => {
    const town = findTown(queryOf(call).placeid);
    if (!town) return json({ status: 'NOT_FOUND' });
    return json({ result: { geometry: { location: { lat: town.latitude, lng: town.longitude } } } });
  }),
  open('GET', '/geocode/json', () => {
    const address_components = ['12', 'Protea Street', 'Marula Heights', 'Johannesburg'].map((long_name) => ({
      long_name,
    }));
    return json({ results: [{ formatted_address: '12 Protea Street, Marula Heights', address_components }] });
  }),
]);

const describe = ({ suburb, name }: { suburb: string; name: string }): string => `${suburb}, ${name}, South Africa`;
