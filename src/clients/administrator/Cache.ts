import { LogUtils } from '../../core/log/LogUtils';
import { isKeyMap, type KeyMap, own, parseJson, refuse } from '../../core/records';
import { type SealedEntry, withEntry } from '../../core/stores/sealedEntries';

const KEY = 'cache';
const MAX_AGE = 25 * 60 * 1000;

/** A reply of an earlier run is served only while it is young; one of this run always is. */
function isServed(reply: unknown, sessionId: string | null): boolean {
  if (!isKeyMap(reply)) return refuse(KEY, 'object', reply);
  if (sessionId === null || reply.sessionId === sessionId) return true;
  if (typeof reply.timestamp !== 'number') return refuse(KEY, 'time', reply.timestamp);
  // One from the future was written by a wrong clock: nobody knows its age.
  const age = Date.now() - reply.timestamp;
  return age >= 0 && age <= MAX_AGE;
}

/**
 * All replies that may still be served, by the address that was asked. The others go at the first read, as each read
 * opens them all. A cache that cannot be understood is reported and begins anew.
 */
async function readReplies(entry: SealedEntry, sessionId: string | null): Promise<KeyMap> {
  const stored = await entry.read();
  if (stored === null) return {};
  try {
    const replies = parseJson(stored, KEY);
    if (!isKeyMap(replies)) return refuse(KEY, 'object', replies);
    const served = Object.entries(replies).filter(([, reply]) => isServed(reply, sessionId));
    if (served.length < Object.keys(replies).length) await entry.write(JSON.stringify(Object.fromEntries(served)));
    return Object.fromEntries(served);
  } catch (error) {
    void LogUtils.log('cache get', error);
    return {};
  }
}

/** Replies of the back end, kept on the phone so that a page opened again need not fetch them again. */
export const Cache = {
  /** The reply as JSON text; null when there is none, or none young enough. */
  async get(key: string, sessionId: string | null): Promise<string | null> {
    try {
      const reply = await withEntry(KEY, async (entry) => own(await readReplies(entry, sessionId), key));
      return isKeyMap(reply) ? JSON.stringify(reply.data) : null;
    } catch (error) {
      void LogUtils.log('cache get', error);
      return null;
    }
  },

  async update(key: string, json: string, sessionId: string | null): Promise<void> {
    try {
      const reply = { timestamp: Date.now(), data: parseJson(json), sessionId };
      await withEntry(KEY, async (entry) => {
        const replies = await readReplies(entry, sessionId);
        await entry.write(JSON.stringify({ ...replies, [key]: reply }));
      });
    } catch (error) {
      void LogUtils.log('update update', error);
    }
  },
};
