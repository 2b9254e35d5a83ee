import { readFileSync } from 'node:fs';
import { signedInThere } from '../clients/__mocks__/localBackend';
import { DynamicFeed } from '../features/feed';
import { kinds } from '../features/feed/screen/kinds';
import { type Control, readScreen } from '../features/feed/screen/readScreen';
import { routes } from './routes';

const withAllWithin = (control: Control): Control[] => [control, ...control.children.flatMap(withAllWithin)];
const kindsIn = (controls: Control[]) => [...new Set(controls.map(({ kind }) => kind))].sort();
const allKinds = [...kinds.keys()].sort();

/** Feeds that the app's pages load. The others are reached by links. */
const shown = [
  'mainFeed',
  'nammedMainFeed',
  'notificationsFeed',
  'healthScoreStatsFeed',
  'purselyFeed',
  'activatePurselyFeed',
];

test('the sample feeds use every control, and every tap leads to an existing page', async () => {
  const backEnd = await signedInThere();
  const names = new Set(shown);
  const controls: Control[] = [];
  for (const name of names) {
    const feed = await DynamicFeed.getFeed(`v5/get/feed/tsy/${name}`);
    const screen = readScreen(feed?.feedMap[name]);
    if (!screen) throw new Error(`${name} cannot be read`);
    controls.push(...withAllWithin(screen));
    for (const { tap } of controls) if (tap?.includes('get/feed')) names.add(tap.split('/').at(-1) ?? '');
  }
  await backEnd.stop();

  expect(kindsIn(controls)).toEqual(allKinds);
  const pages = controls.flatMap(({ tap }) => (tap?.startsWith('/') ? (tap.split('?')[0] ?? '') : []));
  expect(pages.filter((page) => !Object.hasOwn(routes, page))).toEqual([]);
});

test('the guide shows an example of every control', () => {
  const examples = readFileSync('docs/describe-a-screen.md', 'utf8').matchAll(/```json\n(.*?)```/gs);
  const controls = [...examples].flatMap(([, example = '']) => readScreen(JSON.parse(example)) ?? []);
  expect(kindsIn(controls)).toEqual(allKinds);
});
