import { rand } from './documents.ts';
import { draw, escaped } from './pages.ts';
import { below, html, open, type Route } from './router.ts';

/** Fills a document with what the app knows of a claim or an authorisation. */
export const merge: Route[] = below('/product', [
  open('GET', '/merge', ({ path }) => {
    // The app sends base64 as it is; its "+" would arrive as a blank.
    const [, data = '', template = ''] = /[?]data=(.*?)&url=(.*)$/.exec(path) ?? [];
    const values = JSON.parse(Buffer.from(decodeURIComponent(data), 'base64').toString());
    return html(draw({ title: inWords(template.split('/').at(-1) ?? ''), content: list(values) }));
  }),
]);

/** "claim-details" and "claimNumber" as people write them. */
function inWords(name: string): string {
  const words = name.replace(/-|(?=[A-Z])/g, ' ').toLowerCase();
  return words.charAt(0).toUpperCase() + words.slice(1);
}

/** What members call it, where the app's name would not tell them; nothing for what the page says already. */
const labels = new Map([
  ['beneficiaryName', 'For'],
  ['beneficiaryNumber', ''],
  ['claimDate', 'Treated on'],
  ['tariffCode', ''],
  ['itemStatus', 'Status'],
  ['itemClaimedAmount', 'Amount charged'],
  ['itemSchemeTariff', 'Scheme rate'],
  ['itemVendorFee', 'Paid to the practice'],
  ['itemMemberFee', 'For you to pay'],
]);

function list(values: Record<string, unknown>): string {
  const known = Object.entries(values).filter(([name, value]) => value !== null && labels.get(name) !== '');
  const rows = known.map(([name, value]) => {
    if (Array.isArray(value)) {
      return value.map(({ itemDisplay, ...item }) => `<h2>${escaped(itemDisplay)}</h2>${list(item)}`).join('');
    }
    const shown = typeof value === 'number' ? rand(value) : escaped(value);
    return `<p>${labels.get(name) ?? inWords(name)}: <strong>${shown}</strong></p>`;
  });
  return rows.join('\n');
}
