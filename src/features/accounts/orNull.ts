import { LogUtils } from '../../core/log/LogUtils';

/** Null, with a report under the event's name, when the work fails. */
export async function orNull<T>(event: string, work: () => T | Promise<T>): Promise<T | null> {
  try {
    return await work();
  } catch (error) {
    void LogUtils.log(event, error);
    return null;
  }
}
