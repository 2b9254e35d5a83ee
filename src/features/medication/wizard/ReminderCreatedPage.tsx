import { useEffect, useState } from 'react';
import { logPath } from '../../../core/log/usageLog';
import { Nav } from '../../../core/Nav';
import { configuration, getString } from '../../../core/Variables';
import { PromptPage } from '../../../kit/prompts/PromptPage';
import { nextTimestamp } from '../doses';
import type { MedicationSchedule } from '../MedicationSchedule';
import { inOneSentence } from './answers';

interface Props {
  course: MedicationSchedule;
  /** Whether the phone shows reminders, or null if that is unknown. Pending while the member is asked for the permission. */
  isReminding: Promise<boolean | null>;
}

/** Confirms the reminders. Warns if the phone won't show them, or if all their times have passed. */
export function ReminderCreatedPage({ course, isReminding }: Props) {
  const [isSilent, setSilent] = useState(false);
  useEffect(() => void isReminding.then((isShown) => setSilent(isShown !== true)), [isReminding]);
  const [isOver] = useState(() => nextTimestamp(course) === Infinity);
  const { reminderCreated, receiveAMedicationNotification, ok } = getString();
  const { appName } = configuration();
  const set = `${course.name} ${inOneSentence(course)}.`;
  const finish = () => {
    void logPath('/add-reminders-summary');
    void Nav.endAt('/medication-manager');
  };
  const asset = 'assets/images/error.png';
  const content = isOver
    ? {
        title: 'No reminder will come',
        asset,
        description: `We have saved it: ${set} All of these times have passed. To be reminded, start a new course with a later time or day.`,
      }
    : isSilent
      ? {
          title: 'This phone stays silent',
          asset,
          description: `We have saved it: ${set} To be reminded, allow notifications for ${appName} in the settings of this phone.`,
        }
      : {
          title: reminderCreated,
          asset: 'assets/images/success.png',
          description: `${set} ${receiveAMedicationNotification}`,
        };
  return <PromptPage content={{ ...content, items: [{ title: ok }] }} onTap={finish} />;
}
