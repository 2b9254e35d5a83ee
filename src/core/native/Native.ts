import { LogUtils } from '../log/LogUtils';
import { keyMap, parseJson, required } from '../records';
import { forMember } from '../session';
import { methods } from './methods';

/** The phone couldn't do it, or wasn't allowed to. */
class PlatformException extends Error {
  constructor(cause: unknown) {
    super(String(cause), { cause });
    this.name = 'PlatformException';
  }
}

/** Reports a failure of the phone and returns null. A mistake of the caller is thrown. */
async function ask(event: string, method: string, argument?: string): Promise<unknown> {
  try {
    return await Native.callNativeMethod(method, argument);
  } catch (error) {
    if (!(error instanceof PlatformException)) throw error;
    void LogUtils.log(event, error);
    return null;
  }
}

/** All calls of the phone's own functions go through here. The argument is a JSON object as text. */
export const Native = {
  async callNativeMethod(method: string, argument = '{}'): Promise<unknown> {
    const given = required(keyMap).read(parseJson(argument), method);
    const run = Object.hasOwn(methods, method) && methods[method];
    if (!run) throw new Error(`The phone has no method ${method}`);
    try {
      return await forMember(async () => run(given));
    } catch (error) {
      throw new PlatformException(error);
    }
  },

  /** Schedules a notification at each time of a plan: {"timestamps", "message", "title"}. */
  schedule: async (plan: string): Promise<void> => void (await ask('schedule', 'schedule', plan)),

  /** Cancels the notifications of such a plan that haven't been shown yet. */
  clearMedicationNotifications: async (plan: string): Promise<void> =>
    void (await ask('clear_medication_notifications', 'clearMedicationNotifications', plan)),

  /** Null when the phone couldn't be asked. */
  async requestPermission(method: string): Promise<boolean | null> {
    const answer = await ask('request_permission', method);
    return answer === null ? null : answer === 'granted';
  },
};
