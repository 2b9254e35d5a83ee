import { request } from 'node:http';
import { type LocalBackend, startLocalBackend } from '../../../local-backend/index';
import { Config } from '../../core/config/Config';
import { injected } from '../../core/injected';
import { User } from '../../core/models/User';
import { environment } from '../../core/platform/environment';
import { identity } from '../../core/session';
import { Variables } from '../../core/Variables';

/** The test runner's own `fetch` can't reach a server. */
const fetchOverHttp: typeof fetch = (address, { method, headers, body } = {}) =>
  new Promise((resolve, reject) => {
    const sent = request(String(address), { method, headers: Object.fromEntries(new Headers(headers)) }, (reply) => {
      const parts: Uint8Array[] = [];
      reply.on('data', (part) => parts.push(part));
      reply.on('end', () => resolve(new Response(Buffer.concat(parts), { status: reply.statusCode })));
    });
    sent.on('error', reject).end(body ? String(body) : undefined);
  });

/**
 * Starts the local back end and signs in its sample member Naledi, so that tests run against the same data as the app
 * in development.
 */
export async function signedInThere(): Promise<LocalBackend> {
  jest.spyOn(globalThis, 'fetch').mockImplementation(fetchOverHttp);
  const backend = await startLocalBackend();
  environment.legacyUrl = `${backend.url}/legacy/kelo/v2`;
  Config.baseApiUrl = `${backend.url}/product`;
  injected.isDPM = () => false;
  identity.dependantCode = '00';
  Variables.config = {
    scheme: 'TSY',
    veltProdUrl: `${backend.url}/administrator`,
    strings: [{ tryAgainContactSupport: 'Please contact support' }],
  } as Config;

  const form = new URLSearchParams({ username: 'naledi', password: 'Protea-2027', dependantCode: '00' });
  const reply = await fetch(`${environment.legacyUrl}/velt/user/auth`, { method: 'POST', body: form });
  const { keloToken, memberNumber } = JSON.parse((await reply.json()).response);
  Variables.primaryUser = new User({ id: 42, keloToken, memberNumber, dependantCode: '00' });
  return backend;
}
