import { waitFor } from '@testing-library/react-native';
import { signedIn } from '../../clients/administrator/__mocks__/signedIn';
import { BeneficiaryDetails } from '../../clients/administrator/membership/BeneficiaryDetails';
import type { Choice } from '../../clients/product/banking/Banks';
import { today } from '../../core/days';
import { notifyMemberChange } from '../../core/session';
import { SecureData } from '../../core/stores/SecureData';
import { asked, submitted } from '../../forms/flow/__mocks__/submitted';
import { pendingRequests } from '../../forms/flow/pendingRequests';
import { MedicalAidBloc } from '../member';
import { newAccount, submitAccounts } from './submitAccounts';

const USES = 'https://data/services/online/data/usagetypes';
const account = (usage: string) => ({
  accountNumber: '62 000',
  bankName: 'Karoo Bank',
  bankCode: 'KAROO',
  branchCode: '250',
  accountTypeCode: 'SAVINGS',
  orderRun: 1,
  usageTypeCode: usage,
  usageTypeDisplay: usage === 'Z' ? 'Refunds' : 'Contributions',
});

const accepted = { Response: { resultCode: 200 } };
const refused = { Response: { resultCode: 422, stackTrace: 'No such branch' } };
/** Without an answer, and not saved. */
const lost = {};
const expired = { Response: { resultCode: 401 } };
/** The uses for which the administrator lists the account. */
let uses: string[];
const listed = () => ({
  entry: uses.map((code) => ({
    resource: {
      identifier: [{ type: { text: 'AccountNumber' }, value: '62000' }],
      type: { coding: [{ system: USES, code }] },
    },
  })),
});

beforeEach(async () => {
  notifyMemberChange();
  await SecureData.clearData();
  signedIn();
  MedicalAidBloc.currentBeneficiaryDetails = BeneficiaryDetails.fromMap({ name: [{ given: ['Naledi'], family: 'M' }] });
});

test.each<[string, object, Record<string, object>, object, number, string[]?]>([
  ['saves nothing when one of the checks has no result', {}, {}, { status: 'refused', message: null }, 0],
  [
    'finds the saved account in the list when the answer is empty',
    accepted,
    { C: {}, Z: accepted },
    { status: 'accepted' },
    2,
  ],
  [
    'is unknown when the answer is empty and the account was listed before',
    accepted,
    { C: {}, Z: accepted },
    { status: 'unknown' },
    2,
    ['C'],
  ],
  [
    'is unknown when the answer is lost and the account is listed only for another use',
    accepted,
    { C: accepted, Z: lost },
    { status: 'unknown' },
    2,
  ],
  [
    'names both uses when one was changed and the other refused',
    accepted,
    { C: accepted, Z: refused },
    { status: 'refused', message: 'Changed for Contributions, but not for Refunds: No such branch' },
    2,
  ],
  [
    'leads to the sign-in when her session ended after the first change',
    accepted,
    { C: accepted, Z: expired },
    { status: 'signed out', notes: ['Changed for Contributions, but not yet for Refunds.'] },
    2,
  ],
  [
    'names the refused use beside an unknown outcome',
    accepted,
    { C: {}, Z: refused },
    { status: 'unknown', notes: ['Not changed for Refunds: No such branch'] },
    2,
    ['C'],
  ],
])('%s', async (_, check, answers, outcome, saved, before = []) => {
  uses = before;
  const posted: string[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, request) => {
    if (request?.method !== 'POST') return Response.json(listed());
    const usage = JSON.parse(String(request.body)).type.coding[1].code;
    if (String(address).endsWith('/validate')) return Response.json(usage === 'Z' ? check : accepted);
    posted.push(usage);
    if (answers[usage] !== refused && answers[usage] !== lost) uses.push(usage);
    return Response.json(answers[usage]);
  });
  expect(await submitted((request) => submitAccounts([account('C'), account('Z')], request))).toMatchObject(outcome);
  expect(posted).toHaveLength(saved);
});

test('sends the codes of the chosen bank, branch and account type', () => {
  const chosen = (name: string) => ({ code: `${name} code`, description: name }) as Choice;
  const answers = { bank: chosen('Karoo'), branch: chosen('Pretoria'), accountType: chosen('Savings') };
  expect(newAccount({ ...answers, accountNumber: '62000' })).toEqual({
    accountNumber: '62000',
    bankName: 'Karoo',
    bankCode: 'Karoo code',
    branchCode: 'Pretoria code',
    accountType: 'Savings',
    accountTypeCode: 'Savings code',
  });
});

test('checks and saves the account in the name of its holder, from now on', async () => {
  uses = [];
  const posted: unknown[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (_, request) => {
    if (request?.method !== 'POST') return Response.json(listed());
    const { identifier, name, active } = JSON.parse(String(request.body));
    posted.push([identifier[0].value, name, active.start.slice(0, 10)]);
    return Response.json(accepted);
  });
  await submitted((request) => submitAccounts([account('C')], request));
  expect(posted).toEqual(Array(2).fill(['1', 'Naledi M', today()]));
});

test('an account whose check is in flight is not saved for the next member', async () => {
  const fetch = jest.spyOn(globalThis, 'fetch').mockReset();
  fetch.mockImplementation(async () => {
    notifyMemberChange();
    signedIn();
    return Response.json(accepted);
  });
  void submitted((request) => submitAccounts([account('C')], request));
  await new Promise(setImmediate);
  expect(fetch).toHaveBeenCalledTimes(1);
});

test('tells on the next home for which use an account was changed', async () => {
  uses = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (_, request) => {
    return Response.json(request?.method === 'POST' ? accepted : listed());
  });
  await asked((request) => submitAccounts([account('C'), account('Z')], request)).answer;
  const told = (await pendingRequests.all()).map(({ what }) => what);
  expect(told).toEqual(['change of bank details for Contributions', 'change of bank details for Refunds']);
});

test('tells on the next home that nothing was changed if the app was closed while the account was checked', async () => {
  const fetch = jest
    .spyOn(globalThis, 'fetch')
    .mockReset()
    .mockReturnValue(new Promise(() => {}));
  asked((request) => submitAccounts([account('C')], request));
  await waitFor(() => expect(fetch).toHaveBeenCalledTimes(1));
  notifyMemberChange();
  const told = (await pendingRequests.untold()).map(({ words }) => words);
  expect(told).toEqual(['Your change of bank details has not been sent.']);
});
