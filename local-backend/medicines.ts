import { below, forMembers, json, queryOf, type Reply, type Route } from './router.ts';

/** The virtual-care partner's catalogue of medicines. */
export const medicines: Route[] = below('/partner/api/v2/Generics', [
  forMembers('GET', '/GetProductsByName', (call) => {
    const name = queryOf(call).name?.toLowerCase() ?? '';
    return found(products.filter(({ fullDescription }) => fullDescription.toLowerCase().includes(name)));
  }),
  forMembers('GET', '/GetGenericsByBarcode', (call) => {
    const { barcode } = queryOf(call);
    return found(products.filter((product) => product.barcode === barcode));
  }),
]);

const products = [
  ['Blood pressure tablets', '10 mg', 'S3', 30, '6000000000017'],
  ['Blood pressure tablets', '20 mg', 'S3', 30, '6000000000024'],
  ['Cholesterol tablets', '40 mg', 'S3', 30, '6000000000031'],
  ['Pain and fever tablets', '500 mg', 'S0', 20, '6000000000048'],
  ['Hay fever tablets', '10 mg', 'S2', 10, '6000000000055'],
  ['Cough syrup', '100 ml', 'S1', 1, '6000000000062'],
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
