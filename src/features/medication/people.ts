import type { User } from '../../core/models/User';
import { Variables } from '../../core/Variables';
import type { MedicationSchedule } from './MedicationSchedule';

/** All ids of a person. People who were added on this phone may only have an identity number or a uuid. */
export const idsOf = ({ id, memberNumber, idNumber, uuid }: User): string[] =>
  [id, memberNumber, idNumber, uuid].filter((known) => known !== null).map(String);

/** The id that a course stores for a person. */
export const idOf = (person: User): string | null => idsOf(person)[0] ?? null;

/** The name of the person who takes a medicine; null for the member herself. Earlier versions stored no name. */
export function otherPerson({ userId, userName }: MedicationSchedule): string | null {
  const { primaryUser } = Variables;
  const isOwn = userId === null || (primaryUser !== null && idOf(primaryUser) === userId);
  return isOwn ? null : userName || 'for somebody else';
}

/** "Vitamin D3" for the member, "Vitamin D3, Amo" for another person. */
export const medicineOf = (schedule: MedicationSchedule): string =>
  [schedule.name, otherPerson(schedule)].filter(Boolean).join(', ');
