import type { User } from '../../core/models/User';
import { Variables } from '../../core/Variables';
import type { MedicationSchedule } from './MedicationSchedule';

/** What a course knows a person by. Those added on this phone may have neither account nor number. */
export function idOf({ id, memberNumber, idNumber, uuid }: User): string | null {
  const known = id ?? memberNumber ?? idNumber ?? uuid;
  return known === null ? null : String(known);
}

/** Whom a medicine is for: "Amo", nothing where it is the member herself. Earlier versions kept no name. */
export function otherPerson({ userId, userName }: MedicationSchedule): string | null {
  const { primaryUser } = Variables;
  const isOwn = userId === null || (primaryUser !== null && idOf(primaryUser) === userId);
  return isOwn ? null : userName || 'for somebody else';
}

/** "Vitamin D3", or "Vitamin D3, Amo" where it is not the member's own. */
export const medicineOf = (schedule: MedicationSchedule): string =>
  [schedule.name, otherPerson(schedule)].filter(Boolean).join(', ');
