import type { EventName } from './EventName';
import { LogUtils } from './LogUtils';

/** Null when the work fails, as on a reply that can't be read. The failure is reported under the event's name, if any. */
export async function nullOnError<T>(event: EventName | null, work: () => T | Promise<T>): Promise<T | null> {
  try {
    return await work();
  } catch (error) {
    if (event) void LogUtils.log(event, error);
    return null;
  }
}
