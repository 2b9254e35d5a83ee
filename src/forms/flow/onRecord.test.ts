import { waitFor } from '@testing-library/react-native';
import type { Result } from '../../core/models/Result';
import { User } from '../../core/models/User';
import { kv } from '../../core/platform/kv';
import { memberChanges, people } from '../../core/session';
import { SecureData } from '../../core/stores/SecureData';
import { onRecord } from './onRecord';

const accepted: Result = { success: true, message: null };
const refused: Result = { success: false, message: 'No' };
const unknown: Result = { success: false, isUnknown: true, message: null };

/** Names on a list, which the change adds "Amo" to. */
let list: string[];
const send = jest.fn<Promise<Result>, []>();
const add = (name: string, read = async () => [...list]) =>
  onRecord({
    asked: name,
    once: { about: 'names', what: `request to add ${name}` },
    read,
    isMade: (now, asked, before) => now.includes(asked) && !before.includes(asked),
    send,
  });

/** All that the app remembers is gone, and the phone's store is as it was. */
const startAnew = memberChanges;

beforeEach(async () => {
  startAnew();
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

test('what was in doubt is not sent again once the record shows it', async () => {
  send.mockResolvedValueOnce(unknown);
  expect(await add('Amo')).toEqual(unknown);
  await expect(add('Amo', () => Promise.reject(new Error('down')))).rejects.toThrow('down');
  list = ['Amo'];
  expect(await add('Amo')).toMatchObject({ success: true, sentBefore: expect.stringMatching(/^at \d\d:\d\d$/) });
  expect(send).toHaveBeenCalledTimes(1);
});

test.each([
  ['nobody knows', [], 'We cannot say yet what became of your request to add Amo'],
  ['that has worked', ['Amo'], 'Your request to add Amo has worked after all'],
])('after a new start she is told of a request of which %s before the next one goes out', async (_, now, words) => {
  send.mockReturnValueOnce(new Promise(() => {})).mockResolvedValue(accepted);
  void add('Amo');
  await waitFor(() => expect(send).toHaveBeenCalledTimes(1));
  startAnew();
  list = now;
  expect(await add('Thabo')).toMatchObject({ isHeldBack: true, message: expect.stringContaining(words) });
  expect(send).toHaveBeenCalledTimes(1);
  expect(await add('Thabo')).toEqual(accepted);
  startAnew();
  expect(await add('Zanele')).toEqual(accepted);
});

test('a plain no stands, whatever the record shows by then; one to what was in doubt gives way to it', async () => {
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

test('of two that nobody knows of, the record does not say which one it shows', async () => {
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
  memberChanges();
  read.resolve([]);
  await new Promise(setImmediate);
  expect(send).not.toHaveBeenCalled();
});
