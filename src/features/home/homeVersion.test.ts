import { homeVersion } from './homeVersion';

test.each([
  ['a feed', { mainPage: 'v5/get/feed/tsy/nammedMainFeed' }, true, true, 'feed'],
  ['a version by name, whatever is switched on', { mainPage: 'v3' }, true, true, 'v3'],
  ['an unknown name counts as none', { mainPage: 'v9' }, true, true, 'v4'],
  ['the wellness programme', {}, false, true, 'v2'],
  ['nothing special', {}, false, false, 'v1'],
  ['no settings at all', null, false, false, 'v1'],
])('%s', (_, version, webcoreEnabled, vivraEnabled, shown) => {
  expect(homeVersion({ version, webcoreEnabled, vivraEnabled })).toBe(shown);
});
