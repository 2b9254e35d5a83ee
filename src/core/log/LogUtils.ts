import { Config } from '../config/Config';
import { cloud } from '../platform/cloud';
import { isKeyMap, type KeyMap } from '../records';
import { debug } from './debug';
import type { EventName } from './EventName';
import { isSecret } from './secrets';

const MAX_NAME = 40;
const MAX_MESSAGE = 100;
/** The search for e-mail addresses takes seconds in a long text, and a back end's text may have any length. */
const MAX_SEARCH = 1000;

/** "/new-session" becomes "new_session": the service accepts only letters, digits and "_". */
const eventName = (event: string): string =>
  event
    .replace(/^\//, '')
    .slice(0, MAX_NAME)
    .replace(/[^A-Za-z0-9_]/g, '_');

/** An e-mail address in a text or a URL. */
const email = /[^\s"'<>(),:;=&?/]+(?:@|%40)[^\s"'<>(),:;=&?/]+/gi;
const withoutEmail = (text: string): string => text.slice(0, MAX_SEARCH).replace(email, '***').slice(0, MAX_MESSAGE);

function parameters(data: unknown): KeyMap {
  if (!isKeyMap(data) || data instanceof Error) return { message: withoutEmail(String(data)) };
  const shown = Object.entries(data).filter(([key]) => !isSecret(key));
  return Object.fromEntries(
    shown.map(([key, value]) => [key, typeof value === 'string' ? withoutEmail(value) : value]),
  );
}

export const LogUtils = {
  /**
   * Sends a usage event: a milestone, or a failure under the name of what failed. Never fails. Only e-mail addresses
   * are removed from texts, so never pass one that may hold a password, a PIN or a token.
   */
  async log(event: EventName, data: unknown): Promise<void> {
    try {
      const name = eventName(event);
      const sent = { ...parameters(data), version: Config.configVersion };
      debug(name, sent);
      cloud.logEvent(name, sent);
    } catch {
      // A failed report must not break what it reports on.
    }
  },
};
