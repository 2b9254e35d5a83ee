import type { Result } from '../../core/models/Result';
import { User } from '../../core/models/User';
import { memberChanges, people } from '../../core/session';
import { onRecord } from './Outcome';

const accepted: Result = { success: true, message: null };
const refused: Result = { success: false, message: 'No' };
const unknown: Result = { success: false, isUnknown: true, message: null };

/** Names on a list, which the change adds "Amo" to. */
let list: string[];
const send = jest.fn<Promise<Result>, []>();
const add = (name: string, read = async () => [...list]) =>
  onRecord({
    once: { name },
    read,
    isMade: (now, before) => now.includes(name) && !before.includes(name),
    send,
  });

beforeEach(() => {
  memberChanges();
  list = [];
  send.mockReset();
});
afterEach(() => jest.useRealTimers());

test('a record that never comes does not keep a change from going out', async () => {
  jest.useFakeTimers();
  send.mockResolvedValue(accepted);
  const outcome = add('Amo', () => new Promise(() => {}));
  await jest.advanceTimersByTimeAsync(5_000);
  expect(await outcome).toEqual(accepted);
});

test('what was in doubt is not sent again once the record shows it, however the answers were put together', async () => {
  send.mockResolvedValueOnce(unknown);
  expect(await add('Amo')).toEqual(unknown);
  await expect(add('Amo', () => Promise.reject(new Error('down')))).rejects.toThrow('down');
  list = ['Amo'];
  expect(await add('Amo')).toEqual(accepted);
  expect(send).toHaveBeenCalledTimes(1);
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

test('what one member asked for is not sent for the next one', async () => {
  people.setValue([new User()]);
  const read = Promise.withResolvers<string[]>();
  void add('Amo', () => read.promise);
  memberChanges();
  read.resolve([]);
  await new Promise(setImmediate);
  expect(send).not.toHaveBeenCalled();
});
