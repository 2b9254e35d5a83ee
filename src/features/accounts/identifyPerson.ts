import { identity } from '../../core/session';
import { Variables } from '../../core/Variables';
import { findPerson } from '../member';
import { save } from './people';

/** Finds out which beneficiary is signed in, and the id for her health records, unless both are known. */
export async function identifyPerson(): Promise<void> {
  const { primaryUser } = Variables;
  if (!primaryUser?.memberNumber || (identity.dependantCode && primaryUser.uniquePersonId)) return;
  const person = await findPerson();
  if (!person?.uniqueId) return;
  save(Object.assign(primaryUser, { uniquePersonId: person.uniqueId }));
}
