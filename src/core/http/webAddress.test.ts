import { Config } from '../config/Config';
import { environment } from '../platform/environment';
import { Variables } from '../Variables';
import { ownAddress } from './ownAddress';
import { isBotSite, webAddress, withQuery } from './webAddress';

test.each([
  ['https://example.org/terms?a=1', 'https://example.org/terms?a=1'],
  ['HTTP://example.org', 'http://example.org/'],
  ['/product/pages/terms', 'https://api.example.org/product/pages/terms'],
  ['javascript:alert(1)', null],
  ['data:text/html,hello', null],
  ['file:///etc/hosts', null],
  ['terms', null],
  ['https://', null],
  ['', null],
  [null, null],
])('%j opens %j', (address, opened) => {
  environment.baseUrl = 'https://api.example.org/v5';
  expect(webAddress(address)).toBe(opened);
});

test.each([
  ['https://api.example.org/product/bot/sleep?a=1', true],
  ['/product/bot/sleep', true],
  ['https://api.example.org/product/pages/terms', false],
  ['https://api.example.org/product/bot/../pages/terms', false],
  ['https://evil.example/?https://api.example.org/product/bot/', false],
  ['https://api.example.org.evil.example/product/bot/sleep', false],
  ['http://api.example.org/product/bot/sleep', false],
  [null, false],
])('%j is a page of the chat bots: %j', (address, belongs) => {
  Object.assign(environment, { baseUrl: 'https://api.example.org/v5', botUrl: '/product/bot/' });
  expect(isBotSite(address)).toBe(belongs);
});

test.each([
  ['https://api.example.org/product/answers', 'https://api.example.org/product/answers'],
  ['/answers', 'https://api.example.org/answers'],
  ['https://care.example/api/status/7', 'https://care.example/api/status/7'],
  // An iPhone would send this to evil.example.
  ['https://api.example.org\\@evil.example/answers', 'https://api.example.org/@evil.example/answers'],
  ['http://care.example/api', null],
  ['https://care.example.evil.example/', null],
  ['https://care.example@evil.example/', null],
  ['https://api.example.org.evil.example/answers', null],
  ['//evil.example/product/', null],
  ['https://evil.example/?https://api.example.org/product/', null],
  [null, null],
])("for %j the member's details go to %j", (address, asked) => {
  Object.assign(environment, { baseUrl: 'https://api.example.org', botUrl: '/bot/' });
  Config.baseApiUrl = environment.baseUrl;
  Variables.config = { zazazuzBaseUrlProduction: 'https://care.example/api' } as Config;
  expect(ownAddress(address)).toBe(asked);
});

test.each([
  ['https://example.org/a', 'https://example.org/a?id=7'],
  ['https://example.org/a?b=1', 'https://example.org/a?b=1&id=7'],
  ['https://example.org/a?b=1#top', 'https://example.org/a?b=1&id=7#top'],
])('%s gets another parameter', (address, extended) => {
  expect(withQuery(address, 'id=7')).toBe(extended);
});
