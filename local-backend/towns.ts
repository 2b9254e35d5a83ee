import { below, forMembers, json, type Route } from './router.ts';

interface Town {
  code: number;
  name: string;
  suburb: string;
  postalCode: string;
  region: string;
  countryCode: string;
  latitude: number;
  longitude: number;
}

export const towns: Route[] = below('/administrator', [
  forMembers('GET', '/get-towns/suburbs/:text', ({ params }) => {
    const found = allTowns.filter(({ suburb }) => searchable(suburb).includes(searchable(params.text)));
    return json({ towns: found.map((town) => ({ TownInfo: town })) });
  }),
]);

export const findTown = (code: unknown): Town | undefined =>
  allTowns.find((town) => String(town.code) === String(code));

/** Lower case without accents, so that "moreson" finds "Môreson". */
export function searchable(text = ''): string {
  return text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();
}

export const allTowns = createTowns();

function createTowns(): Town[] {
  const rows: [
    code: number,
    suburb: string,
    name: string,
    postalCode: string,
    region: string,
    latitude: number,
    longitude: number,
  ][] = [
    [1234, 'Equestria', 'Pretoria', '0184', 'Gauteng', -25, 28],
    [1235, 'Môreson', 'Pretoria', '0187', 'Gauteng', -25, 28],
    [1236, 'Acacia Ridge', 'Pretoria', '0190', 'Gauteng', -25, 28],
    [2101, 'Baobab Park', 'Johannesburg', '2190', 'Gauteng', -26, 28],
    [2102, 'Marula Heights', 'Johannesburg', '2194', 'Gauteng', -26, 28],
    [3101, 'Umoya Ridge', 'Durban', '4090', 'KwaZulu-Natal', -29, 31],
    [3102, 'Equinox Bay', 'Durban', '4094', 'KwaZulu-Natal', -29, 31],
    [4101, 'Protea Slopes', 'Cape Town', '7890', 'Western Cape', -33, 18],
    [4102, 'Sering Park', 'Cape Town', '7894', 'Western Cape', -33, 18],
    [5101, 'Karoo View', 'Bloemfontein', '9390', 'Free State', -29, 26],
  ];
  return rows.map(([code, suburb, name, postalCode, region, latitude, longitude]) => ({
    code,
    name,
    suburb,
    postalCode,
    region,
    countryCode: 'ZA',
    latitude,
    longitude,
  }));
}
