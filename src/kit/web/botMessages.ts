import { logPath } from '../../core/log/journey';
import { LogUtils } from '../../core/log/LogUtils';
import { Nav } from '../../core/Nav';
import { slots } from '../../core/slots';
import { getParams, removeNullValues } from '../../core/utils';
import { Variables } from '../../core/Variables';
import { ownAddress } from './ownAddress';
import { webAddress, withQuery } from './webAddress';

/** What the page that shows a bot does with its messages. */
export interface BotHooks {
  /** Takes what the bot hands over, such as all answers. */
  end?: (payload: string) => void;
  /** Takes the text of every action, but for those that open a web page. */
  onAction?: (action: string) => void;
  /** Takes the path of an action; the app then goes nowhere. */
  onPath?: (path: string) => void;
  /** Takes what the bot reports on the way, such as the answers so far. */
  newResponse?: (payload: string) => void;
}

/** The ways on from the page that shows a bot. */
interface Ways {
  close: () => void;
  /** Goes to another page, unless the bot only leads on and on. */
  lead: (go: () => unknown) => unknown;
}

/** Does what a bot asks for: "data:…", "response:…" or "action:?…". All else is talk of its own. */
export function handleBotMessage(message: string, hooks: BotHooks, ways: Ways): void {
  const [type = ''] = message.split(':');
  const payload = message.split(`${type}:`).at(-1) ?? '';
  if (type === 'data') hooks.end?.(payload);
  if (type === 'response') hooks.newResponse?.(payload);
  if (type === 'action') act(payload, hooks, ways);
}

function act(action: string, { onAction, onPath }: BotHooks, { close, lead }: Ways): void {
  const params = getParams(action);
  const { toUrl, toTitle = '', path } = params;
  if (toUrl !== undefined) {
    const own = ownAddress(toUrl);
    const opened = own ? withQuery(own, memberRecord()) : webAddress(toUrl);
    lead(() => slots.openWebPage(toTitle, opened));
    return;
  }
  onAction?.(action);
  if (path === undefined) return;
  if (onPath) lead(() => onPath(path));
  else if (path === 'back') close();
  else lead(() => leadTo(path, params, close));
}

/** A path that is no route is refused, and the bot page stays. Ends once the member is back. */
function leadTo(path: string, params: Record<string, string>, close: () => void): Promise<unknown> {
  const route = `/${path}`;
  void logPath(route);
  const report = (error: unknown) => LogUtils.log('bot_route', error);
  const isBack = Nav.open(`${route}?${new URLSearchParams(params)}`, null, report);
  const replacesBot = !['', '0', 'false'].includes(params.pop ?? '');
  if (replacesBot && Nav.knows(route)) close();
  return isBack;
}

/** What our sites are told about the member: all that is known, but no secret. */
function memberRecord(): string {
  const { userType, password, keloToken, ...member } = removeNullValues(Variables.primaryUser?.toMap() ?? {});
  return String(new URLSearchParams({ ...member, id: String(member.id ?? null) }));
}
