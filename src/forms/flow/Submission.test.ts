import { waitFor } from '@testing-library/react-native';
import { Constants } from '../../core/Constants';
import { LogUtils } from '../../core/log/LogUtils';
import { accepted, type Result } from '../../core/models/Result';
import { User } from '../../core/models/User';
import { kv } from '../../core/platform/kv';
import { notifyMemberChange, people } from '../../core/session';
import { SecureData } from '../../core/stores/SecureData';
import { PickedFile } from '../blocks/PickedFile';
import { submitted } from './__mocks__/submitted';
import { pendingRequests } from './pendingRequests';
import { RequestKind } from './RequestKind';
import { submit } from './submit';

const refused: Result = { status: 'refused', message: 'No' };
const unknown: Result = { status: 'unknown', message: null };

/** Names on a list, which the change adds "Amo" to. */
let list: string[];
const send = jest.fn<Promise<Result>, []>();
const ask = (name: string, read = async () => [...list], isRepeatable = false) =>
  submit(
    new RequestKind('names', (_, request) =>
      request.send({
        what: `request to add ${name}`,
        isRepeatable,
        asked: name,
        read,
        isMade: (now, asked, before) => now.includes(asked) && !before.includes(asked),
        call: send,
      }),
    ),
    { name },
  );
/** Asks, and reads what became of it. */
async function add(...change: Parameters<typeof ask>): Promise<Result> {
  const request = ask(...change);
  const result = await request.answer;
  await request.told();
  return result;
}

/** Clears the app's memory, but not the phone's store. */
const restart = notifyMemberChange;
const untold = async () => (await pendingRequests.untold()).map(({ words }) => words);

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
  const { answer } = ask('Amo', read);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await answer).toEqual(accepted);
  await jest.runAllTimersAsync();
});

test('a change goes out only once the phone has stored it', async () => {
  const order: string[] = [];
  jest.spyOn(kv, 'set').mockImplementation(async () => {
    await new Promise(setImmediate);
    order.push('stored');
  });
  send.mockImplementation(async () => {
    order.push('sent');
    return accepted;
  });
  await ask('Amo').answer;
  // As waiting for the record, then as sent.
  expect(order.slice(0, 3)).toEqual(['stored', 'stored', 'sent']);
});

const wentOut = [expect.stringMatching(/^This went out at \d\d:\d\d\. It was not sent again\.$/)];
const mayHaveWorked = [expect.stringMatching(/^Your first try may have worked: it went out at \d\d:\d\d\.$/)];
const heldBack = (words: string) => ({ status: 'held back', message: expect.stringContaining(words) });

/** What she is told of a request, if an earlier one for "Amo" got no answer. If she has not heard so, that was in an earlier run. */
type Case = [
  earlier: 'none' | 'told' | 'not told',
  now: string,
  record: '' | 'Amo',
  answer: Result['status'] | 'not sent',
  recordThen: '' | 'Amo',
  told: object,
];
test.each<Case>([
  ['none', 'Amo', '', 'accepted', '', accepted],
  ['none', 'Amo', '', 'refused', 'Amo', refused],
  ['none', 'Amo', '', 'unknown', 'Amo', accepted],
  ['none', 'Amo', '', 'unknown', '', unknown],
  ['told', 'Amo', '', 'accepted', '', accepted],
  ['told', 'Amo', '', 'refused', 'Amo', accepted],
  ['told', 'Amo', '', 'refused', '', { ...refused, notes: mayHaveWorked }],
  ['told', 'Amo', '', 'unknown', 'Amo', unknown],
  ['told', 'Amo', 'Amo', 'not sent', 'Amo', { ...accepted, notes: wentOut }],
  ['told', 'Thabo', 'Amo', 'not sent', 'Amo', heldBack('Your request to add Amo seems to have worked')],
  ['not told', 'Amo', '', 'not sent', '', heldBack('We cannot say yet what became of your request to add Amo')],
  ['not told', 'Amo', 'Amo', 'not sent', 'Amo', { ...accepted, notes: wentOut }],
])('earlier: %s, now: %s, record: "%s", answer: %s, record then: "%s"', async (...row) => {
  const [earlier, now, record, answer, recordThen, told] = row;
  send.mockResolvedValueOnce(unknown);
  if (earlier === 'told') await add('Amo');
  if (earlier === 'not told') await ask('Amo').answer.then(restart);
  list = [record];
  send.mockReset().mockImplementation(async () => {
    list = [recordThen];
    return { accepted, refused, unknown }[answer as 'refused'];
  });
  expect(await add(now)).toEqual(told);
  expect(send).toHaveBeenCalledTimes(answer === 'not sent' ? 0 : 1);
});

test('nothing more about the same thing goes out until she has read what became of the last request', async () => {
  send.mockResolvedValue(accepted);
  const first = ask('Amo', undefined, true);
  await first.answer;
  await first.shown(Promise.resolve(null));
  expect(ask('Amo', undefined, true)).toBe(first);
  expect(first.result).toEqual({ ...accepted, notes: wentOut });
  const next = ask('Thabo');
  expect(await next.answer).toEqual(heldBack('Your request to add Amo has worked: it went out at'));
  expect(send).toHaveBeenCalledTimes(1);
  await next.told();
  expect(await add('Amo', undefined, true)).toEqual(accepted);
  expect(send).toHaveBeenCalledTimes(2);
});

test('a request that was accepted as the app was closed is told before the next one goes out', async () => {
  send.mockResolvedValue(accepted);
  await ask('Amo', undefined, true).answer;
  restart();
  expect(await add('Amo', undefined, true)).toEqual(heldBack('Your request to add Amo seems to have worked'));
  expect(send).toHaveBeenCalledTimes(1);
  expect(await add('Amo', undefined, true)).toEqual(accepted);
});

test('nothing goes out while the record of an earlier request cannot be read', async () => {
  send.mockResolvedValueOnce(unknown);
  await add('Amo');
  expect(await add('Amo', () => Promise.reject(new Error('down')))).toEqual({ status: 'refused', message: null });
  expect(send).toHaveBeenCalledTimes(1);
});

test.each([
  ['nobody knows', [], 'We cannot say yet what became of your request to add Amo'],
  ['that has worked', ['Amo'], 'Your request to add Amo seems to have worked'],
])('after a restart she is told about a request of which %s before the next one goes out', async (_, now, words) => {
  send.mockReturnValueOnce(new Promise(() => {})).mockResolvedValue(accepted);
  ask('Amo');
  await waitFor(() => expect(send).toHaveBeenCalledTimes(1));
  restart();
  list = now;
  expect(await add('Thabo')).toMatchObject({ status: 'held back', message: expect.stringContaining(words) });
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
  expect(await addAmo()).toEqual({ status: 'held back', message });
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
  expect(await pendingRequests.unknown('names')).toHaveLength(1);
  expect(await add('Thabo')).toEqual(accepted);
  expect(String(log.mock.calls[0]?.[1])).toContain('sentAt');
  expect(String(log.mock.calls)).not.toContain('Secret');
});

test.each<[string, () => Promise<string | null>, Promise<string | null> | undefined, Result]>([
  ['says that there was nothing', async () => null, undefined, accepted],
  ['could not be read', () => Promise.reject(new Error('down')), undefined, unknown],
  ['could not be read while she was typing', async () => 'yes', Promise.resolve(null), unknown],
])('a record that before the request %s', async (_, first, before, result) => {
  send.mockResolvedValue(unknown);
  const read = jest.fn<Promise<string | null>, []>().mockImplementationOnce(first).mockResolvedValue('yes');
  const isMade = (now: string | null, asked: string, stood: string | null) => now === asked && stood !== asked;
  const request = submit(
    new RequestKind('consent', (_, own) => own.send({ asked: 'yes', before, read, isMade, call: send })),
    {},
  );
  expect(await request.answer).toEqual(result);
});

test('a request that still waits for the record at a sign-out is not sent for the next member; she is told so', async () => {
  people.setValue([new User()]);
  const record = Promise.withResolvers<string[]>();
  const read = jest.fn(() => record.promise);
  ask('Amo', read);
  await waitFor(() => expect(read).toHaveBeenCalled());
  notifyMemberChange();
  record.resolve([]);
  await new Promise(setImmediate);
  expect(send).not.toHaveBeenCalled();
  expect(await untold()).toEqual(['Your request to add Amo has not been sent.']);
});

test.each<[string, () => Promise<Result>, string]>([
  ['a check still runs', () => new Promise(() => {}), 'has not been sent.'],
  ['a check has refused it', async () => refused, 'has not worked: you asked for it at'],
  ['a check has failed', () => Promise.reject(new Error('down')), 'has not worked: you asked for it at'],
  ['the record is read for an earlier one', async () => accepted, 'has not been sent.'],
])('the next home tells her that nothing was sent if the app is closed when %s', async (_, check, words) => {
  send.mockResolvedValue(unknown);
  await add('Amo');
  const what = 'request to add Thabo';
  const kind = new RequestKind('names', async (_, request) => {
    request.begin(what);
    const checked = await check();
    const read = () => new Promise<string[]>(() => {});
    return checked.status === 'accepted' ? request.send({ what, read, call: send }) : checked;
  });
  submit(kind, { name: 'Thabo' });
  await new Promise((rest) => setTimeout(rest, 50));
  restart();
  expect(await untold()).toEqual([expect.stringContaining(`Your ${what} ${words}`)]);
  expect(send).toHaveBeenCalledTimes(1);
});

const never = new Promise<unknown>(() => {});

test.each<[string, Result, Promise<unknown>, string[]]>([
  ['has not appeared', refused, never, ['Your request to add Amo has not worked: you asked for it at']],
  [
    'closed under her finger',
    refused,
    Promise.resolve(null),
    ['Your request to add Amo has not worked: you asked for it at'],
  ],
  ['was read', refused, Promise.resolve(0), []],
  ['was read, though the result is unknown', unknown, Promise.resolve(0), []],
])('the next home tells her what became of a request whose page %s', async (_, result, closed, words) => {
  send.mockResolvedValue(result);
  const request = ask('Amo');
  await request.answer;
  void request.shown(closed);
  await new Promise((rest) => setTimeout(rest, 50));
  restart();
  expect(await untold()).toEqual(words.map((start) => expect.stringContaining(start)));
});

test('a change that could not go out is not told as unknown on the next home', async () => {
  send.mockRejectedValue(new Error('not a number'));
  expect(await ask('Amo').answer).toEqual({ status: 'refused', message: null });
  restart();
  expect(await untold()).toEqual([expect.stringContaining('Your request to add Amo has not worked')]);
});

describe('several documents', () => {
  const papers = (...names: string[]) => names.map((name) => new PickedFile(name, new Uint8Array()));
  const claim = (
    names: string[],
    answer: (name: string) => Result | Promise<Result>,
    patient = 'Amo',
    documents = papers(...names),
  ) =>
    submit(
      new RequestKind('claim', (_, request) =>
        request.sendEach(documents, ({ name }) => ({
          what: `claim "${name}"`,
          subject: { name, patient },
          call: async () => answer(name),
        })),
      ),
      { names, patient },
    );

  test('another try sends only the rest, also in another run of the app and after other claims', async () => {
    const went: string[] = [];
    const answer = (name: string) => {
      went.push(name);
      return went.length === 2 ? refused : accepted;
    };
    const all = ['account', 'receipt', 'letter'];
    const claimAll = async (names: string[], patient?: string) => {
      const request = claim(names, answer, patient);
      const result = await request.answer;
      await request.told();
      return result;
    };
    const notes = ['Arrived: "account". This will not be sent again.'];
    expect(await claimAll(all)).toEqual({ ...refused, notes });
    expect(await claimAll(['dentist'])).toEqual(accepted);
    restart();
    expect(await claimAll(all)).toEqual(accepted);
    expect(await claimAll(all, 'Themba')).toEqual(accepted);
    expect(went).toEqual(['account', 'receipt', 'dentist', 'receipt', 'letter', ...all]);
    restart();
    expect(await untold()).toEqual([]);
  });

  test('one that was picked twice goes out once', async () => {
    const answer = jest.fn(() => accepted);
    expect(await claim(['account', 'account', 'receipt'], answer).answer).toEqual(accepted);
    expect(answer.mock.calls).toEqual([['account'], ['receipt']]);
  });

  test('a page that stays open for days sends only the rest too', async () => {
    const names = ['account', 'receipt'];
    const answer = jest
      .fn(() => accepted)
      .mockReturnValueOnce(accepted)
      .mockReturnValueOnce(refused);
    const documents = papers(...names);
    const first = claim(names, answer, 'Amo', documents);
    await first.answer.then(() => first.told());
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 2 * Constants.day);
    expect(await claim(names, answer, 'Amo', documents).answer).toEqual(accepted);
    expect(answer.mock.calls).toEqual([['account'], ['receipt'], ['receipt']]);
  });

  test('a document that she adds while the others are on their way goes out alone', async () => {
    const names = ['account', 'receipt', 'letter'];
    const answer = jest.fn(() => accepted);
    const documents = papers(...names);
    for (const chosen of [2, 3]) {
      const request = claim(names.slice(0, chosen), answer, 'Amo', documents.slice(0, chosen));
      expect(await request.answer).toEqual(accepted);
      await request.told();
    }
    expect(answer.mock.calls).toEqual([['account'], ['receipt'], ['letter']]);
  });

  test('an unknown result stops no other document; a refusal after it is told with its reason', async () => {
    const answers: Record<string, Result> = { account: unknown, receipt: accepted, letter: refused };
    const { answer } = claim(['account', 'receipt', 'letter', 'script'], (name) => answers[name] ?? accepted);
    const notes = ['Arrived: "receipt". This will not be sent again.', 'Not sent: "letter", "script". No'];
    expect(await answer).toEqual({ ...unknown, notes });
  });

  test('a member who signs out meanwhile is told how far it got, also with documents that went out days ago', async () => {
    const answers: Record<string, Result> = { account: accepted };
    const earlier = claim(['letter', 'receipt'], (name) => (name === 'letter' ? accepted : refused));
    await earlier.answer.then(() => earlier.told());
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 2 * Constants.day);
    claim(['account', 'receipt', 'letter'], (name) => answers[name] ?? new Promise(() => {}));
    await new Promise((rest) => setTimeout(rest, 50));
    restart();
    expect((await untold()).sort()).toEqual([
      expect.stringContaining('We cannot say yet what became of your claim "receipt"'),
      expect.stringContaining('Your claim "account" has worked'),
      'Your claim "letter" has not been sent.',
    ]);
  });
});

test.each<[string, Result | null, Result | null, string | null]>([
  ['before the request is answered', null, null, '/family-documents?of='],
  ['while they are sent', { ...accepted, data: 'CR5' }, null, '/family-documents?of=CR5'],
  ['after access to them has run out', accepted, { status: 'signed out', message: null }, '/family-documents?of='],
  ['after nobody knows whether they have arrived', accepted, unknown, '/family-documents?of='],
  ['once all have arrived', accepted, accepted, null],
  ['after the request was held back', { status: 'held back', message: null }, null, '/family-documents?of='],
  ['after the request was refused', refused, null, null],
])('a member who signs out %s is told about missing documents, if there are any', async (_, result, upload, page) => {
  const answered = async (answer: Result | null) => answer ?? new Promise<never>(() => {});
  submit(
    new RequestKind('dependant', (_, request) =>
      request.send(
        { what: 'request to add Amo', call: () => answered(result) },
        { page: (answer) => `/family-documents?of=${answer?.data ?? ''}` as never, upload: () => answered(upload) },
      ),
    ),
    {},
  );
  await new Promise((rest) => setTimeout(rest, 50));
  restart();
  const missing = (await pendingRequests.untold()).filter(({ status }) => status === 'waiting');
  expect(missing).toMatchObject(
    page ? [{ page, words: 'Documents for your request to add Amo are still missing.' }] : [],
  );
});

test('a request that did not go out lacks no documents', async () => {
  const record = Promise.withResolvers<string[]>();
  const read = jest.fn(() => record.promise);
  const papers = { page: () => '/family-documents' as never, upload: async () => accepted };
  const kind = new RequestKind('dependant', (_, own) =>
    own.send({ what: 'request to add Amo', read, call: send }, papers),
  );
  people.setValue([new User()]);
  submit(kind, {});
  await waitFor(() => expect(read).toHaveBeenCalled());
  restart();
  record.resolve([]);
  expect(await untold()).toEqual(['Your request to add Amo has not been sent.']);
});

test('a refusal of the second try does not forget the documents that the first may lack', async () => {
  const ask = async (result: Result) => {
    const send = async () => result;
    const papers = { page: () => '/family-documents' as never, upload: async () => accepted };
    await submitted((request) => request.send({ what: 'request to add Amo', call: send }, papers));
  };
  await ask(unknown);
  await ask(refused);
  restart();
  expect(await untold()).toContain('Documents for your request to add Amo are still missing.');
});
