import { Variables } from '../../core/Variables';
import { findPerson, MedicalAidBloc } from '../member';
import { save } from './people';

/** Finds out which beneficiary is signed in, and the id for her health records, unless both are known. */
export async function identifyPerson(): Promise<void> {
  const { primaryUser } = Variables;
  if (!primaryUser?.memberNumber || (MedicalAidBloc.beneficiaryNumber && primaryUser.uniquePersonId)) return;
  const person = await findPerson();
  if (!person?.uniqueId) return;
  save(Object.assign(primaryUser, { uniquePersonId: person.uniqueId }));
}
