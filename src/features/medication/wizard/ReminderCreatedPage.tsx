import { use, useEffect, useState } from 'react';
import { localTime } from '../../../core/dates';
import { today } from '../../../core/days';
import { logPath } from '../../../core/log/usageLog';
import { Nav, PageId } from '../../../core/Nav';
import { listenToLifecycle } from '../../../core/platform/lifecycle';
import { getString } from '../../../core/Variables';
import { PromptPage } from '../../../kit/prompts/PromptPage';
import { MedicationManagerBloc } from '../MedicationManagerBloc';
import type { MedicationSchedule } from '../MedicationSchedule';
import { dueTimes } from '../recurrence';
import { inOneSentence } from './answers';

interface Props {
  plan: MedicationSchedule;
  /** Whether the phone shows reminders, or null if that is unknown. Pending while the member is asked for the permission. */
  isReminding: Promise<boolean | null>;
}

/** Why no reminder is set, and what she can do. Null if they are set. */
function troubleOf(isOver: boolean, isShown: boolean | null | 'asking'): { title: string; advice: string } | null {
  if (isOver)
    return {
      title: 'No reminder will come',
      advice: 'All of these times have passed. To be reminded, start a new course with a later time or day.',
    };
  if (isShown === 'asking')
    return {
      title: 'Setting your reminders',
      advice: 'If this phone asks, allow notifications: otherwise it stays silent.',
    };
  if (isShown === null)
    return {
      title: 'The reminders are not set yet',
      advice: 'This phone could not set them. The app tries again each time you open it.',
    };
  if (isShown) return null;
  return {
    title: 'This phone stays silent',
    advice: 'To be reminded, allow notifications for this app in the settings of this phone.',
  };
}

/** Confirms the reminders once the phone has set them. Warns if it won't show them, or if all their times have passed. */
export function ReminderCreatedPage({ plan, isReminding }: Props) {
  const [isShown, setShown] = useState<boolean | null | 'asking'>('asking');
  useEffect(() => {
    void isReminding.then(setShown);
    // She may have allowed notifications in the settings.
    return listenToLifecycle(
      (to) => to === 'foreground' && void MedicationManagerBloc.pushSchedule('plan').then(setShown),
    );
  }, [isReminding]);
  const [isOver] = useState(() => dueTimes(plan.recurrence, today()).every((due) => due < localTime()));
  const { reminderCreated, receiveAMedicationNotification, ok } = getString();
  const id = use(PageId);
  const set = `${plan.name} ${inOneSentence(plan.recurrence)}.`;
  const finish = () => {
    void logPath('/add-reminders-summary');
    void Nav.endAt('/medication-manager', [...Nav.wayHere('/', { below: id }), id]);
  };
  const trouble = troubleOf(isOver, isShown);
  const content = trouble
    ? {
        title: trouble.title,
        asset: 'assets/images/info.png',
        description: `We have saved it: ${set} ${trouble.advice}`,
      }
    : {
        title: reminderCreated,
        asset: 'assets/images/success.png',
        description: `${set} ${receiveAMedicationNotification}`,
      };
  return <PromptPage content={{ ...content, items: [{ title: ok }] }} onTap={finish} />;
}
