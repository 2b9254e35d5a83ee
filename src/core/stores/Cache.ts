import { LogUtils } from '../log/LogUtils';
import { isKeyMap, type KeyMap, own, parseJson, refuse } from '../records';
import { withEntry } from './sealedEntries';

const KEY = 'cache';
const MAX_AGE = 25 * 60 * 1000;

/** All cached replies by the address that was asked. */
function readReplies(stored: string | null): KeyMap {
  const replies = stored === null ? {} : parseJson(stored);
  return isKeyMap(replies) ? replies : refuse(KEY, 'object', replies);
}

/** A reply of an earlier run is served only while it is young; one of this run always is. */
function isExpired(reply: KeyMap, sessionId: string | null): boolean {
  if (sessionId === null || reply.sessionId === sessionId) return false;
  if (typeof reply.timestamp !== 'number') return refuse(KEY, 'time', reply.timestamp);
  return Date.now() - reply.timestamp > MAX_AGE;
}

/** Replies of the back end, kept on the phone so that a page opened again need not fetch them again. */
export const Cache = {
  /** The reply as JSON text; null when there is none, or none young enough. */
  async get(key: string, sessionId: string | null): Promise<string | null> {
    try {
      return await withEntry(KEY, async (entry) => {
        const replies = readReplies(await entry.read());
        const reply = own(replies, key);
        if (!isKeyMap(reply)) return null;
        if (!isExpired(reply, sessionId)) return JSON.stringify(reply.data);
        delete replies[key];
        await entry.write(JSON.stringify(replies));
        return null;
      });
    } catch (error) {
      void LogUtils.log('cache get', error);
      return null;
    }
  },

  async update(key: string, json: string, sessionId: string | null): Promise<void> {
    try {
      const reply = { timestamp: Date.now(), data: parseJson(json), sessionId };
      await withEntry(KEY, async (entry) => {
        const replies = readReplies(await entry.read());
        await entry.write(JSON.stringify({ ...replies, [key]: reply }));
      });
    } catch (error) {
      void LogUtils.log('update update', error);
    }
  },
};
