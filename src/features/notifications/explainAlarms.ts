import { configuration, getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { untilUserIdle } from '../../kit/untilUserIdle';

/**
 * Explains why the phone's settings open, which don't mention medicine or appointments. Resolves to whether the member
 * agrees.
 */
export async function explainAlarms(): Promise<boolean> {
  await untilUserIdle();
  const { allow, nope } = getString();
  const why = `This phone may bring your reminders some minutes late. To have them on time, allow alarms for ${configuration().appName} on the page that opens next.`;
  return (await AlertPage.show('Reminders on the minute', why, [allow, nope])) === 0;
}
