import type { User } from '../../core/models/User';
import { Variables } from '../../core/Variables';
import { CommunityManager } from '../family';

/** What a course knows a person by. Those added on this phone may have neither account nor number. */
export function idOf({ id, memberNumber, idNumber, uuid }: User): string | null {
  const known = id ?? memberNumber ?? idNumber ?? uuid;
  return known === null ? null : String(known);
}

/** Null for somebody whom the member no longer looks after. */
export async function findPerson(userId: string | null): Promise<User | null> {
  const { primaryUser } = Variables;
  if (primaryUser && idOf(primaryUser) === userId) return primaryUser;
  return (await CommunityManager.getUsers()).find((person) => idOf(person) === userId) ?? null;
}
