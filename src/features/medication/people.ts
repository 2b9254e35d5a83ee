import type { User } from '../../core/models/User';
import { Variables } from '../../core/Variables';
import { useLoaded } from '../../kit/Load';
import { CommunityManager, firstNames } from '../family';
import type { MedicationSchedule } from './MedicationSchedule';

/** What a course knows a person by. Those added on this phone may have neither account nor number. */
export function idOf({ id, memberNumber, idNumber, uuid }: User): string | null {
  const known = id ?? memberNumber ?? idNumber ?? uuid;
  return known === null ? null : String(known);
}

export type Names = Readonly<Record<string, string>>;

async function loadNames(): Promise<Names> {
  const { primaryUser } = Variables;
  const people = [...(primaryUser ? [primaryUser] : []), ...(await CommunityManager.getUsers())];
  const names = firstNames(people);
  return Object.fromEntries(people.map((person, index) => [idOf(person), names[index] ?? '']));
}

/** The first names of those whom a medicine may be for; none of somebody whom the member no longer looks after. */
export function useNames(): Names {
  const [names] = useLoaded(loadNames);
  return typeof names === 'string' ? {} : names;
}

/** "Vitamin D3", or "Vitamin D3, Amo" where it is not the member's own. */
export function medicineOf({ name, userId }: MedicationSchedule, names: Names): string {
  const { primaryUser } = Variables;
  const isOwn = primaryUser !== null && idOf(primaryUser) === userId;
  return [name, !isOwn && names[userId ?? '']].filter(Boolean).join(', ');
}
