import { Variables } from '../../core/Variables';
import { findPerson, MedicalAidBloc } from '../member';
import { save } from './people';

/** Finds out who of the family is signed in, and by which id health records go, unless both are known. */
export async function identifyPerson(): Promise<void> {
  const { primaryUser } = Variables;
  if (!primaryUser?.memberNumber || (MedicalAidBloc.beneficiaryNumber && primaryUser.uniquePersonId)) return;
  const person = await findPerson();
  if (!person?.uniqueId) return;
  save(Object.assign(primaryUser, { uniquePersonId: person.uniqueId }));
}
