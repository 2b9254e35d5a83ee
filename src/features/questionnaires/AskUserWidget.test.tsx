import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import appConfig from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import { reply } from '../../core/http/__mocks__/reply';
import { CallFailure, httpGet, httpPost } from '../../core/http/http';
import { User } from '../../core/models/User';
import { Nav } from '../../core/Nav';
import { identity } from '../../core/session';
import { Variables } from '../../core/Variables';
import { LifeCycleWidget } from './LifeCycleWidget';
import { AskUserWidget } from './views';

jest.mock('./LifeCycleWidget', () => ({ LifeCycleWidget: jest.fn(({ children }) => children) }));
jest.mock('../../core/http/http');
const open = jest.spyOn(Nav, 'navOnTap').mockResolvedValue();

/** The status of each task. The request fails for a task that is missing here. */
let states: Record<string, string> = {};

function offer(...items: { title: string; required?: boolean }[]) {
  const tasks = items.map((item) => ({
    ...item,
    action: `/${item.title}`,
    statusUrl: `https://product/status/${item.title}`,
  }));
  jest.mocked(httpPost).mockResolvedValue(reply({ title: 'For you', items: tasks }));
  jest.mocked(httpGet).mockImplementation(async (address) => {
    const status = states[/status\/(\w+)\/42\?nonce=/.exec(address)?.[1] ?? ''];
    if (!status) throw new CallFailure('no connection');
    return reply({ status });
  });
}

const rows = () =>
  screen.queryAllByRole('button').map((row) =>
    within(row)
      .getAllByText(/./)
      .map((text) => text.props.children)
      .join(' '),
  );

beforeEach(() => {
  Config.baseApiUrl = 'https://product';
  Variables.config = Config.fromMap(appConfig);
  Variables.primaryUser = new User({ id: 42 });
  identity.dependantCode = '00';
});

test('hides finished tasks, except a required one that the member has just finished', async () => {
  states = { Sleep: 'pending', Food: 'open', Sport: 'open' };
  offer(
    { title: 'Sleep', required: true },
    { title: 'Food', required: true },
    { title: 'Mood', required: true },
    { title: 'Sport', required: false },
  );
  await render(<AskUserWidget />);
  expect(rows()).toEqual(['Food START', 'Mood START', 'Sport START']);
  const asked = JSON.parse(String(jest.mocked(httpPost).mock.lastCall?.[2]?.body));
  expect(asked).toMatchObject({ uid: '42', dependantCode: '00' });
  expect(screen.getByRole('heading', { name: 'Optional' })).toBeOnTheScreen();

  for (const name of ['Food START', 'Sport START']) await fireEvent.press(screen.getByRole('button', { name }));
  expect(open.mock.calls).toEqual([
    ['/Food', { title: 'Food' }],
    ['/Sport', { title: 'Sport' }],
  ]);
  states = { Sleep: 'pending', Food: 'done', Sport: 'done' };
  await act(async () => {
    for (const share of [0.4, 1, 0, 1]) jest.mocked(LifeCycleWidget).mock.lastCall?.[0].onVisibilityChanged?.(share);
  });
  expect(rows()).toEqual(['Food Done', 'Mood START']);
  expect(screen.queryByRole('heading', { name: 'Optional' })).toBeNull();

  await fireEvent.press(screen.getByRole('button', { name: 'Food Done' }));
  expect(open).toHaveBeenCalledTimes(2);
});

test('shows no card without tasks, or when a task does not say whether it is required', async () => {
  states = { Sleep: 'done', Food: 'open' };
  offer({ title: 'Sleep', required: true });
  await render(<AskUserWidget />);
  expect(screen.queryByText('FOR YOU')).toBeNull();
  offer({ title: 'Food' });
  await render(<AskUserWidget />);
  expect(screen.queryByText('FOR YOU')).toBeNull();
});
