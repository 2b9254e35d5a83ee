import { waitFor } from '@testing-library/react-native';
import { signedIn } from '../../clients/administrator/__mocks__/signedIn';
import { injected } from '../../core/injected';
import { invalidate } from '../../core/invalidate';
import type { Result } from '../../core/models/Result';
import { environment } from '../../core/platform/environment';
import { identity, notifyMemberChange } from '../../core/session';
import { SecureData } from '../../core/stores/SecureData';
import { submitted, told } from '../../forms/flow/__mocks__/submitted';
import { transferAmounts } from './amounts';
import { PurselyBloc } from './PurselyBloc';
import { playerAddress } from './playerAddress';

const vault = (valueDecimal: number) => {
  const extension = [{ url: `${environment.adminExtensionBase}/benefit#available-vault`, valueDecimal }];
  return { insurance: [{ benefitBalance: [{ financial: [{ extension }] }] }] };
};

test.each([
  [250, [250]],
  [600, [600]],
  [1800, [600, 1200, 1800]],
  [2000, [600, 1200, 1800, 2000]],
  [1234.56, [600, 1200, 1234]],
  [0.56, []],
])('with R%d in the vault the amounts are %j', (available, amounts) => {
  expect(transferAmounts(available)).toEqual(amounts);
});

test.each(['https://youtu.be/abc123?si=9', 'https://www.youtube.com/watch?list=7&v=abc123', 'abc123'])(
  'finds the id of the video in %s',
  (url) => {
    expect(playerAddress(url)).toBe('https://www.youtube.com/embed/abc123');
  },
);

const benefit = (name: string, left: number) => {
  const [allowed, used, available] = [5000, 5000 - left, left].map((value) => ({ value, unit: 'R' }));
  return { benefit: name, allowedMoney: allowed, usedMoney: used, availableAmount: available };
};

test.each<[string, object[], number | null]>([
  ['what is left of its benefit', [benefit('Dentist', 900), benefit('Wallet', 1200)], 1200],
  ['nothing without such a benefit', [benefit('Dentist', 900)], 0],
  ['an unknown amount while the benefits are missing', [], null],
])('the wallet holds %s', async (_, benefits, walletBalance) => {
  signedIn();
  identity.dependantCode = '01';
  injected.isDPM = () => false;
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async (address) =>
      Response.json(String(address).endsWith('/01/benefits') ? benefits : vault(600)),
    );
  await PurselyBloc.vaultStatus();
  expect(PurselyBloc.statusObserver.latest).toMatchObject({ availableVault: 600, walletBalance });
});

test("never shows a member's balance to the next one", async () => {
  signedIn();
  injected.isDPM = () => false;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => Response.json(vault(600)));
  await PurselyBloc.refresh();
  expect(PurselyBloc.statusObserver.latest).toMatchObject({ availableVault: 600 });
  notifyMemberChange();
  expect(PurselyBloc.statusObserver.latest).toBe('loading');
});

test('an older balance that arrives late never replaces a newer one', async () => {
  signedIn();
  injected.isDPM = () => false;
  const answers: ((reply: Response) => void)[] = [];
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async (address) =>
      String(address).endsWith('/vault/status') ? new Promise((answer) => answers.push(answer)) : Response.json({}),
    );
  const before = PurselyBloc.vaultStatus();
  invalidate();
  const after = PurselyBloc.vaultStatus();
  await waitFor(() => expect(answers).toHaveLength(2));
  answers[1]?.(Response.json(vault(600)));
  await after;
  answers[0]?.(Response.json(vault(1200)));
  await before;
  expect(PurselyBloc.statusObserver.latest).toMatchObject({ availableVault: 600 });
});

test('after a transfer shows the new balance, even if the old one is still on its way', async () => {
  await SecureData.clearData();
  signedIn();
  injected.isDPM = () => false;
  let available = 1800;
  const late: ((reply: Response) => void)[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, request) => {
    if (request?.method === 'POST') available = 1200;
    const isFirst = String(address).endsWith('/vault/status') && late.length === 0;
    return isFirst ? new Promise((answer) => late.push(answer)) : Response.json(vault(available));
  });
  void PurselyBloc.refresh();
  await PurselyBloc.vaultToWallet(600).answer;
  late[0]?.(Response.json(vault(1800)));
  await waitFor(() => expect(PurselyBloc.statusObserver.latest).toMatchObject({ availableVault: 1200 }));
});

test("a dependant cannot give the principal member's consent", async () => {
  signedIn();
  identity.dependantCode = '01';
  const fetch = jest.spyOn(globalThis, 'fetch').mockReset();
  fetch.mockImplementation(async () => Response.json({ entry: [] }));
  expect(await submitted((request) => PurselyBloc.saveConsent({}, request))).toMatchObject({ status: 'refused' });
  expect(fetch.mock.calls.filter(([, request]) => request?.method === 'POST')).toEqual([]);
});

test("the principal member's consent opens the wallet to a dependant", async () => {
  signedIn();
  identity.dependantCode = '01';
  const consent = { resource: { policyRule: 'VAULTCONSENT', status: 'active' } };
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async (address) => Response.json({ entry: String(address).endsWith('/00') ? [consent] : [] }));
  expect(await PurselyBloc.hasOnBoarded()).toBe(true);
});

test('sends the consent of the principal member', async () => {
  signedIn();
  const fetch = jest.spyOn(globalThis, 'fetch').mockReset();
  fetch.mockImplementation(async (_, request) =>
    Response.json(request?.method === 'POST' ? { Response: { status: 200 } } : { entry: [] }),
  );
  expect(await submitted((request) => PurselyBloc.saveConsent({}, request))).toMatchObject({ status: 'accepted' });
  const sent = fetch.mock.calls.find(([address]) => String(address).endsWith('/consents/TSY/update'))?.[1]?.body;
  expect(JSON.parse(String(sent)).entry).toMatchObject([
    {
      resource: {
        policyRule: 'VAULTCONSENT',
        consentingParty: [{ identifier: { value: '1' } }, { identifier: { value: '00' } }, {}, {}, {}],
        except: [{ type: null, class: [{ code: '445' }] }],
      },
    },
  ]);
});

test.each<[string, Result['status'], number, () => object]>([
  ['is closed', 'unknown', 600, () => ({ error: 'Down for maintenance' })],
  ['does not say what it holds', 'unknown', 600, () => ({ insurance: [{}] })],
  ['has dropped by another amount', 'unknown', 1800, () => vault(600)],
  ['has dropped by the same amount', 'accepted', 1800, () => vault(1200)],
])('after a lost reply, when the vault %s, the transfer is %s', async (_, status, before, after) => {
  await SecureData.clearData();
  notifyMemberChange();
  signedIn();
  injected.isDPM = () => false;
  let read = (): object => vault(before);
  const fetch = jest.spyOn(globalThis, 'fetch').mockReset();
  fetch.mockImplementation(async (_, request) => {
    if (request?.method !== 'POST') return Response.json(read());
    read = after;
    throw new TypeError('Network request failed');
  });
  expect(await PurselyBloc.vaultToWallet(600).answer).toMatchObject({ status });
});

test('no other amount goes out while a transfer is on its way', async () => {
  await SecureData.clearData();
  notifyMemberChange();
  signedIn();
  jest
    .spyOn(globalThis, 'fetch')
    .mockReset()
    .mockReturnValue(new Promise(() => {}));
  void PurselyBloc.vaultToWallet(600);
  expect(await PurselyBloc.vaultToWallet(1200).answer).toMatchObject({ status: 'held back' });
});

test('an earlier transfer that arrives late never counts as the success of a second one', async () => {
  await SecureData.clearData();
  notifyMemberChange();
  signedIn();
  injected.isDPM = () => false;
  let available = 1800;
  const fetch = jest.spyOn(globalThis, 'fetch').mockReset();
  fetch.mockImplementation(async (_, request) => {
    if (request?.method === 'POST') throw new TypeError('Network request failed');
    return Response.json(vault(available));
  });
  expect(await told(PurselyBloc.vaultToWallet(600))).toMatchObject({ status: 'unknown' });
  available = 1200;
  const message = expect.stringContaining('Your transfer of R\u00A0600 seems to have worked');
  expect(await PurselyBloc.vaultToWallet(600).answer).toEqual({ status: 'held back', message });
});
