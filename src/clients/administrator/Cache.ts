import { LogUtils } from '../../core/log/LogUtils';
import { isKeyMap, type KeyMap, own, parseJson, refuse } from '../../core/records';
import { type EncryptedEntry, withEntry } from '../../core/stores/encryptedEntries';

const KEY = 'cache';
const MAX_AGE = 25 * 60 * 1000;

/** Replies of an earlier run are used only while they are fresh; those of this run always. */
function isServed(reply: unknown, sessionId: string | null): boolean {
  if (!isKeyMap(reply)) return refuse(KEY, 'object', reply);
  if (sessionId === null || reply.sessionId === sessionId) return true;
  if (typeof reply.timestamp !== 'number') return refuse(KEY, 'time', reply.timestamp);
  // A time in the future comes from a wrong clock, so the age is unknown.
  const age = Date.now() - reply.timestamp;
  return age >= 0 && age <= MAX_AGE;
}

/**
 * The cached replies that may still be used, by address. The first read deletes the expired ones, because every read
 * decrypts them all. A corrupt cache is reported and starts empty.
 */
async function readReplies(entry: EncryptedEntry, sessionId: string | null): Promise<KeyMap> {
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

/** Replies stored on the phone, so that a page that opens again needn't fetch them again. */
export const Cache = {
  /** The reply as JSON text, or null if there is no fresh one. */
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
