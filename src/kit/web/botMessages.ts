import { ownAddress } from '../../core/http/ownAddress';
import { webAddress, withQuery } from '../../core/http/webAddress';
import { injected } from '../../core/injected';
import { LogUtils } from '../../core/log/LogUtils';
import { logPath } from '../../core/log/usageLog';
import { Nav } from '../../core/Nav';
import { getParams, removeNullValues } from '../../core/utils';
import { Variables } from '../../core/Variables';

/** How the page around a bot handles its messages. */
export interface BotHooks {
  /** Receives the bot's result, such as all answers. */
  end?: (payload: string) => void;
  /** Receives the text of every action, except those that open a web page. */
  onAction?: (action: string) => void;
  /** Receives the path of an action. The app itself then opens nothing. */
  onPath?: (path: string) => void;
  /** Receives interim results, such as the answers so far. */
  newResponse?: (payload: string) => void;
}

/** How to leave the page around a bot. */
interface Ways {
  close: () => void;
  /** Opens another page, unless the bot asks for one again and again. */
  lead: (go: () => unknown) => unknown;
}

/** Handles a bot's messages: "data:…", "response:…" and "action:?…". All others are ignored. */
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
    lead(() => injected.openWebPage(toTitle, opened));
    return;
  }
  onAction?.(action);
  if (path === undefined) return;
  if (onPath) lead(() => onPath(path));
  else if (path === 'back') close();
  else lead(() => leadTo(path, params, close));
}

/** An unknown path is refused, and the bot's page stays. Resolves once the member is back. */
function leadTo(path: string, params: Record<string, string>, close: () => void): Promise<unknown> {
  const route = `/${path}`;
  void logPath(route);
  const report = (error: unknown) => LogUtils.log('bot_route', error);
  const isBack = Nav.open(`${route}?${new URLSearchParams(params)}`, null, report);
  const replacesBot = !['', '0', 'false'].includes(params.pop ?? '');
  if (replacesBot && Nav.knows(route)) close();
  return isBack;
}

/** The member's details for our own sites: everything that is known, except secrets. */
function memberRecord(): string {
  const { userType, password, keloToken, ...member } = removeNullValues(Variables.primaryUser?.toMap() ?? {});
  return String(new URLSearchParams({ ...member, id: String(member.id ?? null) }));
}
