import { SSLPinning } from './SSLPinning';

const fetched = jest.spyOn(globalThis, 'fetch');

test.each([
  ['https://shop.example', async () => new Response(null, { status: 404 }), true],
  ['https://shop.example', () => Promise.reject(new TypeError('certificate has expired')), false],
  ['http://shop.example', async () => new Response(), false],
])('%s is only trusted with a valid certificate: %#', async (address, answer, trusted) => {
  fetched.mockImplementationOnce(answer);
  expect(await SSLPinning.sslValid(address)).toBe(trusted);
});
