import { waitFor } from '@testing-library/react-native';
import { Constants } from '../../core/Constants';
import { LogUtils } from '../../core/log/LogUtils';
import type { Result } from '../../core/models/Result';
import { User } from '../../core/models/User';
import { kv } from '../../core/platform/kv';
import { notifyMemberChange, people } from '../../core/session';
import { SecureData } from '../../core/stores/SecureData';
import { pendingRequests } from './pendingRequests';
import { sendAndVerify } from './sendAndVerify';

const accepted: Result = { success: true, message: null };
const refused: Result = { success: false, message: 'No' };
const unknown: Result = { success: false, isUnknown: true, message: null };

/** Names on a list, which the change adds "Amo" to. */
let list: string[];
const send = jest.fn<Promise<Result>, []>();
const add = (name: string, read = async () => [...list], isRepeatable = false) =>
  sendAndVerify({
    asked: name,
    once: { about: 'names', what: `request to add ${name}`, isRepeatable },
    read,
    isMade: (now, asked, before) => now.includes(asked) && !before.includes(asked),
    send,
  });

/** Clears the app's memory, but not the phone's store. */
const restart = notifyMemberChange;

beforeEach(async () => {
  restart();
  await SecureData.clearData();
  list = [];
  send.mockReset();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const aMinute = () => new Promise<null>((answer) => setTimeout(answer, 60_000, null));

test.each([
  ['a record that never comes', () => {}, () => new Promise<string[]>(() => {})],
  ['a phone that takes a minute', () => jest.spyOn(kv, 'get').mockImplementation(aMinute), undefined],
  ['a phone that is full', () => jest.spyOn(kv, 'set').mockRejectedValue(new Error('full')), undefined],
])('%s does not keep a change from going out', async (_, breakDown, read) => {
  jest.useFakeTimers();
  breakDown();
  send.mockResolvedValue(accepted);
  const outcome = add('Amo', read);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await outcome).toEqual(accepted);
  await jest.runAllTimersAsync();
});

test('a request with an unknown outcome is not sent again once the record shows it', async () => {
  send.mockResolvedValueOnce(unknown);
  expect(await add('Amo')).toEqual(unknown);
  await expect(add('Amo', () => Promise.reject(new Error('down')))).rejects.toThrow('down');
  list = ['Amo'];
  expect(await add('Amo')).toMatchObject({ success: true, sentBefore: expect.stringMatching(/^at \d\d:\d\d$/) });
  expect(send).toHaveBeenCalledTimes(1);
});

test.each([
  ['nobody knows', [], 'We cannot say yet what became of your request to add Amo'],
  ['that has worked', ['Amo'], 'Your request to add Amo seems to have worked'],
])('after a restart she is told about a request of which %s before the next one goes out', async (_, now, words) => {
  send.mockReturnValueOnce(new Promise(() => {})).mockResolvedValue(accepted);
  void add('Amo');
  await waitFor(() => expect(send).toHaveBeenCalledTimes(1));
  restart();
  list = now;
  expect(await add('Thabo')).toMatchObject({ isHeldBack: true, message: expect.stringContaining(words) });
  expect(send).toHaveBeenCalledTimes(1);
  expect(await add('Thabo')).toEqual(accepted);
  restart();
  expect(await add('Zanele')).toEqual(accepted);
});

test.each([
  ['a month old', 31, false],
  ['from a clock that was ahead', -31, false],
  ['for something of which she may want two', 0, true],
])('a request %s never makes a new one count as done: she is told once, and decides', async (_, days, isRepeatable) => {
  const sentAt = Date.now() - days * Constants.day;
  const clock = jest.spyOn(Date, 'now').mockReturnValue(sentAt);
  send.mockResolvedValueOnce(unknown).mockResolvedValue(accepted);
  const addAmo = () => add('Amo', undefined, isRepeatable);
  expect(await addAmo()).toEqual(unknown);
  clock.mockRestore();
  list = ['Amo'];
  const message = expect.stringContaining('Your request to add Amo seems to have worked: it went out');
  expect(await addAmo()).toEqual({ success: false, isHeldBack: true, message });
  expect(await addAmo()).toEqual(accepted);
  expect(send).toHaveBeenCalledTimes(2);
});

test('an entry that cannot be read is logged without its values, and blocks nothing', async () => {
  send.mockResolvedValueOnce(unknown).mockResolvedValue(accepted);
  await add('Amo');
  const store = 'pendingRequests';
  const [entry] = await SecureData.getCollectionList(store);
  await SecureData.saveCollectionItem(store, { ...entry, id: 'old', sentAt: 'Secret' }, { key: 'old' });
  restart();
  const log = jest.spyOn(LogUtils, 'log').mockResolvedValue();
  expect((await pendingRequests.about('names')).map(({ id }) => id)).toEqual(['names']);
  expect(await add('Thabo')).toEqual(accepted);
  expect(String(log.mock.calls[0]?.[1])).toContain('sentAt');
  expect(String(log.mock.calls)).not.toContain('Secret');
});

test.each([
  ['says that there was nothing', async () => null, accepted],
  ['could not be read', () => Promise.reject(new Error('down')), unknown],
])('a record that before the request %s', async (_, before, outcome) => {
  send.mockResolvedValue(unknown);
  const read = jest.fn<Promise<string | null>, []>().mockImplementationOnce(before).mockResolvedValue('yes');
  const isMade = (now: string | null, asked: string, stood: string | null) => now === asked && stood !== asked;
  expect(await sendAndVerify({ asked: 'yes', read, isMade, send })).toEqual(outcome);
});

test('a refusal stands whatever the record shows; after a first try with an unknown outcome the record decides', async () => {
  const refuseLate = async () => {
    list = ['Amo'];
    return refused;
  };
  send.mockImplementation(refuseLate);
  expect(await add('Amo')).toEqual(refused);

  list = [];
  send.mockResolvedValueOnce(unknown).mockImplementation(refuseLate);
  await add('Amo');
  expect(await add('Amo')).toEqual(accepted);
});

test('while the outcome of two requests is unknown, the record proves neither', async () => {
  send.mockResolvedValueOnce(unknown).mockImplementationOnce(async () => {
    list = ['Amo'];
    return unknown;
  });
  expect(await add('Amo')).toEqual(unknown);
  expect(await add('Amo')).toEqual(unknown);
  expect(await add('Amo')).toMatchObject({ success: true, sentBefore: expect.any(String) });
  expect(send).toHaveBeenCalledTimes(2);
});

test('what one member asked for is not sent for the next one', async () => {
  people.setValue([new User()]);
  const read = Promise.withResolvers<string[]>();
  void add('Amo', () => read.promise);
  notifyMemberChange();
  read.resolve([]);
  await new Promise(setImmediate);
  expect(send).not.toHaveBeenCalled();
});
