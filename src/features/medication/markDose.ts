import { getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import type { PastDose } from './doses';
import { MedicationManagerBloc } from './MedicationManagerBloc';
import { outcomeTags } from './outcomes';
import { medicineOf } from './people';

const answers = ['taken', 'skipped'] as const;

/** Lets the member mark a dose, or correct an earlier answer. */
export async function markDose(dose: PastDose, when: string): Promise<void> {
  const buttons = [...answers.map((answer) => outcomeTags[answer].label), getString().cancel];
  const chosen = await AlertPage.show(
    medicineOf(dose.medicationSchedule),
    `What became of the dose of ${when}?`,
    buttons,
  );
  const answer = answers[chosen ?? answers.length];
  if (!answer || (await MedicationManagerBloc.actionReminders(new Map([[dose, answer]])))) return;
  await AlertPage.showFailure();
}
