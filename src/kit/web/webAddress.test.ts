import { environment } from '../../core/platform/environment';
import { webAddress } from './webAddress';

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
