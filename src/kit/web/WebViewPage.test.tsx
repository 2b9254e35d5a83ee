import { render, renderHook } from '@testing-library/react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import { User } from '../../core/models/User';
import { Nav } from '../../core/Nav';
import { environment } from '../../core/platform/environment';
import { WebFrame } from '../../core/platform/webview';
import { Variables } from '../../core/Variables';
import { BotWidget } from './BotWidget';
import { useSiteNavigation } from './useSiteNavigation';
import { WebViewPage } from './WebViewPage';

jest.mock('../../core/platform/webview', () => ({ WebFrame: jest.fn(() => null) }));

test.each([
  [
    'https://bots.example/sleep?a=1',
    'https://bots.example/sleep?a=1&firstName=Zo%C3%AB&lastName&keloId=7&emailAddress',
  ],
  ['https://news.example/sleep', 'https://news.example/sleep'],
])('%s opens as %s: only the chat bots learn who the member is', async (url, opened) => {
  Object.assign(environment, { baseUrl: 'https://api.example', botUrl: 'https://bots.example/' });
  Variables.config = Config.fromMap(edition);
  Variables.primaryUser = new User({ id: 7, firstName: 'Zoë' });
  await render(<WebViewPage title="Sleep well" url={url} />);
  expect(jest.mocked(WebFrame).mock.lastCall?.[0].source).toMatchObject({ address: opened });
});

test('a bot that keeps asking for a page does not trap the member there', async () => {
  const clock = jest.spyOn(performance, 'now');
  const opened = jest.spyOn(Nav, 'push').mockResolvedValue(null);
  const onTop = jest.spyOn(Nav, 'isOnTop');
  await render(<BotWidget url="https://bots.example/sleep" />);
  const ask = async (moment: number, isOnTop = true) => {
    clock.mockReturnValue(moment);
    onTop.mockReturnValue(isOnTop);
    jest.mocked(WebFrame).mock.lastCall?.[0].onMessage?.('action:?path=claims-page');
    await new Promise(setImmediate);
  };
  await ask(100);
  for (let moment = 200; moment < 3000; moment += 100) await ask(moment, false);
  // She is back, and wants to read.
  for (let moment = 3000; moment < 6000; moment += 100) await ask(moment);
  expect(opened).toHaveBeenCalledTimes(1);
  await ask(8000);
  expect(opened).toHaveBeenCalledTimes(2);
});

test('a bot can open another page after one that could not be opened', async () => {
  const clock = jest.spyOn(performance, 'now').mockReturnValue(0);
  jest.spyOn(Nav, 'isOnTop').mockReturnValue(true);
  const { result } = await renderHook(() => useSiteNavigation(true));
  await expect(result.current(() => Promise.reject(new Error('no page')))).rejects.toThrow('no page');
  clock.mockReturnValue(5000);
  const go = jest.fn();
  await result.current(go);
  expect(go).toHaveBeenCalled();
});
