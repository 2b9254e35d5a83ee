import { homeVersion } from './homeVersion';

test.each([
  ['a feed', { mainPage: 'v5/get/feed/tsy/nammedMainFeed', vivraEnabled: true }, true, 'feed'],
  ['a version by name, whatever is switched on', { mainPage: 'v3', vivraEnabled: true }, true, 'v3'],
  ['an unknown name counts as none', { mainPage: 'v9', vivraEnabled: true }, true, 'v4'],
  ['the wellness programme', { vivraEnabled: true }, false, 'v2'],
  ['nothing special', {}, false, 'v1'],
  ['no settings at all', null, false, 'v1'],
])('%s', (_, version, webcoreEnabled, shown) => {
  expect(homeVersion({ version, webcoreEnabled })).toBe(shown);
});
