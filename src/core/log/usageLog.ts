import { Config } from '../config/Config';
import { httpPost } from '../http/http';
import type { User } from '../models/User';
import type { KeyMap } from '../records';
import { identity } from '../session';
import { removeNullValues } from '../utils';
import { Variables } from '../Variables';
import { debug } from './debug';
import type { EventName } from './EventName';
import { LogUtils } from './LogUtils';

/** Questionnaires are reported to an address of their own. */
const routes = ['/reporting/new', '/reporting/questionnaire'] as const;
type Version = 0 | 1;

const stepRecord = (entity: string): KeyMap => ({
  schemeCode: Variables.config?.scheme ?? null,
  entity,
  date: String(Date.now()),
  environment: Config.environment === 'p' ? 'prod' : 'staging',
});

/** The run of the app belongs here: by its id the events of the usage log could be traced back to her. */
const personRecord = (user: User): KeyMap => ({
  memberNumber: user.memberNumber,
  dependantCode: identity.dependantCode,
  idNumber: user.idNumber,
  sessionId: Variables.sessionId,
  keloId: user.id === null ? null : String(user.id),
});

/** What a step is about. A title from outside may name an illness, so it is kept out of the usage log. */
export type Subject = EventName | { title: string };

/** Reports a step of the signed-in member to the product back end. Never fails, and doesn't retry. */
async function addToBucket(
  data: KeyMap | null,
  subject: Subject,
  { version = 0 }: { version?: Version } = {},
): Promise<void> {
  const user = Variables.primaryUser;
  if (!user) return;
  try {
    const isTitle = typeof subject !== 'string';
    const step = stepRecord(isTitle ? subject.title : subject);
    const record = { ...personRecord(user), ...step, ...(data && { data: removeNullValues(data) }) };
    debug('addToBucket', record);
    await httpPost(Config.baseApiUrl + routes[version], user.credentials, {
      body: JSON.stringify(record),
      // The report of the sign-out itself must be sent too.
      forAnybody: true,
    });
    // Only the scheme's own back end learns who she is, and what she did.
    if (!isTitle) await LogUtils.log(subject, step);
  } catch (error) {
    debug('addToBucket', error);
  }
}

/** Reports an outcome, such as "claim sent". */
export const logData = (subject: Subject, data: string | KeyMap, options?: { version?: Version }): Promise<void> =>
  addToBucket(typeof data === 'string' ? { data } : data, subject, options);

/** Reports that a page was opened. */
export const logPath = (path: string): Promise<void> => addToBucket({ path }, 'nav');

/** Reports a back end's message, in editions that have `remoteLog` on. */
export function appLog(message: string): void {
  if (Variables.config?.remoteLog) void logData('notifications', message);
}
