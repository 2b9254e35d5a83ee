import { Config } from '../config/Config';
import { httpPost } from '../http/http';
import type { User } from '../models/User';
import { isKeyMap, type KeyMap } from '../records';
import { identity } from '../session';
import { removeNullValues } from '../utils';
import { Variables } from '../Variables';
import { debug } from './debug';
import { LogUtils } from './LogUtils';

/** Questionnaires are reported to an address of their own. */
const routes = ['/reporting/new', '/reporting/questionnaire'] as const;
type Version = 0 | 1;

const journeyRecord = (user: User, entity: string, data: KeyMap | null): KeyMap => ({
  memberNumber: user.memberNumber,
  dependantCode: identity.dependantCode,
  schemeCode: Variables.config?.scheme ?? null,
  idNumber: user.idNumber,
  sessionId: Variables.sessionId,
  keloId: user.id === null ? null : String(user.id),
  entity,
  date: String(Date.now()),
  environment: Config.environment === 'p' ? 'prod' : 'staging',
  ...(data && { data: removeNullValues(data) }),
});

/** "{entity: nav, data: {path: /claims}}" */
function written(value: unknown): string {
  if (Array.isArray(value)) return `[${value.map(written).join(', ')}]`;
  if (!isKeyMap(value)) return String(value);
  const members = Object.entries(value).map(([key, member]) => `${key}: ${written(member)}`);
  return `{${members.join(', ')}}`;
}

export interface LogOptions {
  version?: Version;
  /** The entity is a title, which may name an illness. It is kept out of the usage log. */
  isTitle?: boolean;
}

/** Reports a step of the signed-in member to the product back end. Never fails, and doesn't retry. */
async function addToBucket(
  data: KeyMap | null,
  entity: string,
  { version = 0, isTitle = false }: LogOptions = {},
): Promise<void> {
  const user = Variables.primaryUser;
  if (!user) return;
  try {
    const record = journeyRecord(user, entity, data);
    // Only the product back end gets the identity number and the data.
    const { idNumber, data: done, ...logged } = record;
    debug('addToBucket', { ...logged, done });
    const reply = await httpPost(Config.baseApiUrl + routes[version], user.credentials, {
      body: JSON.stringify(record),
      // The report of the sign-out itself must be sent too.
      forAnybody: true,
    });
    if (isTitle) return;
    await LogUtils.log(entity, reply.text);
    await LogUtils.log(entity, written(logged));
  } catch (error) {
    debug('addToBucket', error);
  }
}

/** Reports an outcome, such as "claim sent". */
export const logData = (entity: string, data: string | KeyMap, options?: LogOptions): Promise<void> =>
  addToBucket(typeof data === 'string' ? { data } : data, entity, options);

/** Reports that a page was opened. */
export const logPath = (path: string): Promise<void> => addToBucket({ path }, 'nav');

/** Reports a back end's message, in editions that have `remoteLog` on. */
export function appLog(message: string): void {
  if (Variables.config?.remoteLog) void logData('notifications', message);
}
