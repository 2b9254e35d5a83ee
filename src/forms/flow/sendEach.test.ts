import { AppState } from 'react-native';
import { Constants } from '../../core/Constants';
import { notifyMemberChange } from '../../core/session';
import { SecureData } from '../../core/stores/SecureData';
import { PickedFile } from '../wizard/PickedFile';
import { pendingRequests } from './pendingRequests';
import { sendEach } from './sendEach';

const claim = { about: 'claim', what: 'claim' };
const papers = (...names: string[]) => names.map((name) => new PickedFile(name, new Uint8Array()));
const accepted = { success: true, message: null };
const unknown = { success: false, isUnknown: true, message: null };

afterEach(async () => {
  Object.assign(AppState, { currentState: 'active' });
  notifyMemberChange();
  await SecureData.clearData();
});

test('only what is left goes out again, also in another run of the app, and all of it with other words', async () => {
  const went: string[] = [];
  const send = async ({ name }: PickedFile) => {
    went.push(name);
    return { success: went.length !== 2, message: null };
  };
  const sendAll = (words: object) => sendEach(claim, papers('account', 'receipt', 'letter'), words, send);
  expect(await sendAll({ medicine: 'A' })).toMatchObject({ success: false, arrived: '"account"' });
  notifyMemberChange();
  expect(await sendAll({ medicine: 'A' })).toMatchObject({ success: true });
  expect(await sendAll({ medicine: 'B' })).toMatchObject({ success: true });
  expect(went).toEqual(['account', 'receipt', 'receipt', 'letter', 'account', 'receipt', 'letter']);
  notifyMemberChange();
  expect(await pendingRequests.untold()).toEqual([]);
});

test('a month later the same file may be meant for another claim', async () => {
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() - 31 * Constants.day);
  const send = jest.fn().mockResolvedValueOnce(accepted).mockResolvedValueOnce({ success: false, message: 'No' });
  await sendEach(claim, papers('account', 'receipt'), {}, send);
  clock.mockRestore();
  send.mockReset().mockResolvedValue(accepted);
  expect(await sendEach(claim, papers('account', 'receipt'), {}, send)).toEqual(accepted);
  expect(send).toHaveBeenCalledTimes(2);
});

test('a document with an unknown outcome stops no other, and does not count as accepted', async () => {
  const send = jest.fn().mockResolvedValueOnce(unknown).mockResolvedValue(accepted);
  expect(await sendEach(claim, papers('account', 'receipt'), {}, send)).toEqual({ ...unknown, arrived: '"receipt"' });
  expect(send).toHaveBeenCalledTimes(2);
  await expect(sendEach(claim, [], {}, send)).rejects.toThrow('No document');
});

test('a refusal after an unknown outcome is told with its reason, also if the app is in the background', async () => {
  const send = jest.fn().mockResolvedValueOnce(unknown).mockResolvedValue({ success: false, message: 'Too large' });
  Object.assign(AppState, { currentState: 'background' });
  const refusal = 'Not sent: "receipt", "letter". Too large';
  expect(await sendEach(claim, papers('account', 'receipt', 'letter'), {}, send)).toMatchObject({
    ...unknown,
    refusal,
  });
  notifyMemberChange();
  const words =
    'Of your claim, we cannot say yet whether this has arrived: "account"; this has not been sent: "receipt", "letter".';
  expect(await pendingRequests.untold()).toMatchObject([{ words }]);
});

test('a member who signs out meanwhile is told how far it got', async () => {
  const send = jest.fn().mockResolvedValueOnce(accepted).mockResolvedValueOnce(unknown);
  send.mockReturnValue(new Promise(() => {}));
  void sendEach(claim, papers('account', 'receipt', 'letter', 'script'), {}, send);
  while (send.mock.calls.length < 3) await new Promise(setImmediate);
  notifyMemberChange();
  const words =
    'Of your claim, we cannot say yet whether this has arrived: "receipt"; this has not been sent: "script".';
  expect(await pendingRequests.untold()).toMatchObject([{ words }]);
});
