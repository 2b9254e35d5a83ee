import type { User } from '../../core/models/User';
import { Variables } from '../../core/Variables';
import type { MedicationSchedule } from './MedicationSchedule';

/**
 * The id that a course stores for a person. People who were added on this phone may only have an identity number or a uuid.
 */
export function idOf({ id, memberNumber, idNumber, uuid }: User): string | null {
  const known = id ?? memberNumber ?? idNumber ?? uuid;
  return known === null ? null : String(known);
}

/** The name of the person who takes a medicine; null for the member herself. Earlier versions stored no name. */
export function otherPerson({ userId, userName }: MedicationSchedule): string | null {
  const { primaryUser } = Variables;
  const isOwn = userId === null || (primaryUser !== null && idOf(primaryUser) === userId);
  return isOwn ? null : userName || 'for somebody else';
}

/** "Vitamin D3" for the member, "Vitamin D3, Amo" for another person. */
export const medicineOf = (schedule: MedicationSchedule): string =>
  [schedule.name, otherPerson(schedule)].filter(Boolean).join(', ');
