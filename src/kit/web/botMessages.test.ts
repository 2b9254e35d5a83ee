import { Config } from '../../core/config/Config';
import { injected } from '../../core/injected';
import { User } from '../../core/models/User';
import { Nav } from '../../core/Nav';
import { environment } from '../../core/platform/environment';
import { Variables } from '../../core/Variables';
import { handleBotMessage } from './botMessages';

const push = jest.spyOn(Nav, 'push').mockResolvedValue(null);
jest.spyOn(Nav, 'knows').mockImplementation((name) => name === '/claims-page');
const opened = jest.fn();
const close = jest.fn();
const ways = { close, lead: (go: () => unknown) => go() };
const hooks = { end: jest.fn(), newResponse: jest.fn(), onAction: jest.fn() };

beforeEach(() => {
  jest.clearAllMocks();
  environment.baseUrl = 'https://api.example.org';
  Config.baseApiUrl = 'https://api.example.org';
  injected.openWebPage = opened;
  Variables.primaryUser = null;
});

test('passes on what the bot sends, colons included, and ignores other messages', () => {
  for (const message of ['data:a:b=', 'response:W10=', 'Hello World', 'datum:x'])
    handleBotMessage(message, hooks, ways);
  expect(hooks.end.mock.calls).toEqual([['a:b=']]);
  expect(hooks.newResponse.mock.calls).toEqual([['W10=']]);
});

test.each([
  ['path=claims-page', '/claims-page?path=claims-page', 0],
  ['path=claims-page&pop=0', '/claims-page?path=claims-page&pop=0', 0],
  ['path=claims-page&pop=yes', '/claims-page?path=claims-page&pop=yes', 1],
  ['path=unknown&pop=1', '/unknown?path=unknown&pop=1', 0],
  ['path=back', undefined, 1],
  ['rating=5', undefined, 0],
])('the action ?%s opens %s and closes %d page', (query, page, closed) => {
  handleBotMessage(`action:?${query}`, hooks, ways);
  expect(hooks.onAction).toHaveBeenCalledWith(`?${query}`);
  expect(push.mock.calls[0]?.[0]).toBe(page);
  expect(close).toHaveBeenCalledTimes(closed);
});

test('with `onPath` the app stays where it is', () => {
  const onPath = jest.fn();
  handleBotMessage('action:?path=back', { onPath }, ways);
  expect(onPath).toHaveBeenCalledWith('back');
  expect(close).not.toHaveBeenCalled();
});

test("a site of ours that the bot opens gets the member's details without secrets; only web pages open", () => {
  const open = (address: string) =>
    handleBotMessage(`action:?toUrl=${encodeURIComponent(address)}&toTitle=Article`, hooks, ways);
  open('https://api.example.org/a?b=1');
  Variables.primaryUser = new User({ id: 7, firstName: 'Naledi', password: 'secret', keloToken: 'secret' });
  open('https://api.example.org/a');
  open('https://example.org/a');
  open('javascript:alert(1)');
  expect(opened.mock.calls).toEqual([
    ['Article', 'https://api.example.org/a?b=1&id=null'],
    ['Article', 'https://api.example.org/a?id=7&firstName=Naledi'],
    ['Article', 'https://example.org/a'],
    ['Article', null],
  ]);
  expect(hooks.onAction).not.toHaveBeenCalled();
});
