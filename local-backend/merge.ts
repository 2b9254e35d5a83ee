import { draw } from './pages.ts';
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

const escaped = (value: unknown): string =>
  String(value).replace(/[&<>"]/g, (character) => `&#${character.charCodeAt(0)};`);

function list(values: Record<string, unknown>): string {
  const known = Object.entries(values).filter(([, value]) => value !== null);
  const rows = known.map(([name, value]) =>
    Array.isArray(value)
      ? value.map((each) => `<h2>${escaped(Object.values(each)[0])}</h2>${list(each)}`).join('')
      : `<p>${inWords(name)}: <strong>${escaped(value)}</strong></p>`,
  );
  return rows.join('\n');
}
