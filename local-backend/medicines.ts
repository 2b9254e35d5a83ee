import { operation, refusal } from './legacy.ts';
import { below, forMembers, json, queryOf, type Reply, type Route } from './router.ts';

/** The medicine catalogue of the virtual-care partner, and the legacy one. */
export const medicines: Route[] = [
  operation('/legacy/kelo/v2/medication', ({ barcode }) =>
    barcode === older.Barcode ? JSON.stringify(older) : refusal('Not found'),
  ),
  ...below('/partner/api/v2/Generics', [
    forMembers('GET', '/GetProductsByName', (call) => {
      const name = queryOf(call).name?.toLowerCase() ?? '';
      return found(products.filter(({ fullDescription }) => fullDescription.toLowerCase().includes(name)));
    }),
    forMembers('GET', '/GetGenericsByBarcode', (call) => {
      const { barcode } = queryOf(call);
      return found(products.filter((product) => product.barcode === barcode));
    }),
  ]),
];

const older = { ID: '7', LongDescription: 'Eye drops 15 ml', Barcode: '6000000000079', NAPPICode: '700700' };

const products = [
  ['Blood pressure tablets', '10 mg', 'S3', 30, '6000000000017'],
  ['Blood pressure tablets', '20 mg', 'S3', 30, '6000000000024'],
  ['Cholesterol tablets', '40 mg', 'S3', 30, '6000000000031'],
  ['Pain and fever tablets', '500 mg', 'S0', 20, '6004405007620'],
  ['Hay fever tablets', '10 mg', 'S2', 10, '6004405003271'],
  ['Cough syrup', '100 ml', 'S1', 1, '6009024003862'],
].map(([name, strength, drugSchedule, standardPacksize, barcode]) => ({
  name,
  drugSchedule,
  standardPacksize,
  barcode,
  fullDescription: `${name} ${strength}`,
}));

function found(productList: typeof products): Reply {
  return json({ totalCount: productList.length, productList });
}
