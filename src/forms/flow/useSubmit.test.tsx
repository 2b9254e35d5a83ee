import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import appConfig from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import { accepted, type Result } from '../../core/models/Result';
import { User } from '../../core/models/User';
import { Nav, PageId } from '../../core/Nav';
import { notifyMemberChange } from '../../core/session';
import { Variables } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { RequestKind } from './RequestKind';
import { submit } from './submit';
import { useSubmit } from './useSubmit';

/** The titles of the messages that she gets, and whether her page closes. */
const seen: string[] = [];
const show = jest.spyOn(AlertPage, 'show');
beforeEach(() => {
  Variables.config = Config.fromMap(appConfig);
  notifyMemberChange();
  seen.length = 0;
  jest.spyOn(Nav, 'isOnTop').mockReturnValue(true);
  jest.spyOn(Nav, 'close').mockImplementation(() => void seen.push('closed'));
  show.mockReset().mockImplementation(async (title) => {
    seen.push(title);
    return 0;
  });
  Variables.primaryUser = new User({ id: 42 });
});

test.each<[string, Result['status'], () => void, string[]]>([
  ['a refusal is shown, and the page stays', 'refused', () => {}, ['Address not saved']],
  ['an unknown outcome closes the page with the send button', 'unknown', () => {}, ['We cannot say yet', 'closed']],
  ['the next member does not see the outcome', 'unknown', notifyMemberChange, []],
])('%s', async (_, status, meanwhile, expected) => {
  const address = new RequestKind('address', async () => {
    meanwhile();
    return { status, message: null };
  });
  const { result } = await renderHook(() => useSubmit(address, { refusal: 'Address not saved' }));
  await act(async () => void result.current.send({ street: 'Long Street' }));
  expect(seen).toEqual(expected);
});

test('the same from a second page, while the first is on its way, leads to one request and one message', async () => {
  const answer = Promise.withResolvers<Result>();
  const save = jest.fn(() => answer.promise);
  const address = new RequestKind('address', save);
  for (const page of ['1', '2']) {
    const wrapper = ({ children }: PropsWithChildren) => <PageId value={page}>{children}</PageId>;
    const { result } = await renderHook(() => useSubmit(address, { success: () => ['Address saved', ''] }), {
      wrapper,
    });
    await act(async () => void result.current.send({}));
  }
  await act(async () => answer.resolve(accepted));
  expect(save).toHaveBeenCalledTimes(1);
  expect(seen).toEqual(['Address saved']);
});

test('a confirmation that closes under her finger comes back once she is idle, and holds nobody up', async () => {
  show.mockImplementationOnce(async (title) => {
    seen.push(title);
    return null;
  });
  const address = new RequestKind('address', async () => accepted);
  const { result } = await renderHook(() => useSubmit(address, { success: () => ['Address saved', ''] }));
  await act(async () => void result.current.send({}).then(() => seen.push('page goes on')));
  expect(seen).toEqual(['Address saved', 'page goes on', 'Address saved']);
});

test('who closes the message at once reads the same later: the request was not sent, as another is on its way', async () => {
  const address = new RequestKind('address', () => new Promise<Result>(() => {}));
  const { result } = await renderHook(() => useSubmit(address));
  submit(address, { street: 'Long Street' });
  show.mockResolvedValueOnce(null);
  await act(async () => void result.current.send({ street: 'Short Street' }));
  expect(show).toHaveBeenCalledTimes(2);
  expect(show.mock.calls[1]).toEqual(show.mock.calls[0]);
  expect(show.mock.lastCall?.[1]).toContain('still on its way');
});
