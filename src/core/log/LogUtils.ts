import { Config } from '../config/Config';
import { cloud } from '../platform/cloud';
import { isKeyMap, type KeyMap } from '../records';
import { debug } from './debug';
import { isSecret } from './secrets';

const MAX_NAME = 40;
const MAX_MESSAGE = 100;

/** "/new-session" as "new_session": the service takes only letters, digits and "_". */
const eventName = (event: string): string =>
  event
    .replace(/^\//, '')
    .slice(0, MAX_NAME)
    .replace(/[^A-Za-z0-9_]/g, '_');

/** An e-mail address within a text, also within a web address. */
const email = /[^\s"'<>(),:;=&?/]+(?:@|%40)[^\s"'<>(),:;=&?/]+/gi;
const withoutEmail = (text: string): string => text.replace(email, '***');

function parameters(data: unknown): KeyMap {
  if (!isKeyMap(data) || data instanceof Error) return { message: withoutEmail(String(data)).slice(0, MAX_MESSAGE) };
  const shown = Object.entries(data).filter(([key]) => !isSecret(key));
  return Object.fromEntries(
    shown.map(([key, value]) => [key, typeof value === 'string' ? withoutEmail(value) : value]),
  );
}

export const LogUtils = {
  /**
   * Sends one usage event: a milestone, or a failure under the name of what failed. Never fails.
   * Texts lose their e-mail addresses alone, so no caller passes one that may hold a password, a PIN or a token.
   */
  async log(event: string, data: unknown): Promise<void> {
    try {
      const name = eventName(event);
      const sent = { ...parameters(data), version: Config.configVersion };
      debug(name, sent);
      cloud.logEvent(name, sent);
    } catch {
      // A report that cannot be made must not disturb what it reports.
    }
  },
};
