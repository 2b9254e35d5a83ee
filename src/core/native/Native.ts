import { LogUtils } from '../log/LogUtils';
import { keyMap, parseJson, required } from '../records';
import { forMember } from '../session';
import { methods } from './methods';

/** The phone could not do what it was asked for, or was not allowed to. */
class PlatformException extends Error {
  constructor(cause: unknown) {
    super(String(cause), { cause });
    this.name = 'PlatformException';
  }
}

/** A failure of the phone is reported under the event's name and answered by null; one of the caller reaches the caller. */
async function ask(event: string, method: string, argument?: string): Promise<unknown> {
  try {
    return await Native.callNativeMethod(method, argument);
  } catch (error) {
    if (!(error instanceof PlatformException)) throw error;
    void LogUtils.log(event, error);
    return null;
  }
}

/** The app's one door to what the phone does by itself. Whatever is handed over is a JSON object, written as text. */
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

  /** Has the phone show a notification at each moment of a plan: {"timestamps", "message", "title"}. */
  schedule: async (plan: string): Promise<void> => void (await ask('schedule', 'schedule', plan)),

  /** Withdraws what is still to come of such a plan. */
  clearMedicationNotifications: async (plan: string): Promise<void> =>
    void (await ask('clear_medication_notifications', 'clearMedicationNotifications', plan)),

  /** Null when the phone could not be asked. */
  async requestPermission(method: string): Promise<boolean | null> {
    const answer = await ask('request_permission', method);
    return answer === null ? null : answer === 'granted';
  },
};
