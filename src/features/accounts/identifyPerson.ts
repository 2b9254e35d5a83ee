import { Variables } from '../../core/Variables';
import { MedicalAidBloc } from '../member';
import { UserManagementBloc } from './UserManagementBloc';

/** Completes the signed-in member by the id that health records go by. */
export async function identifyPerson(): Promise<void> {
  const { primaryUser } = Variables;
  if (!primaryUser?.memberNumber || (MedicalAidBloc.beneficiaryNumber && primaryUser.uniquePersonId)) return;
  const person = await MedicalAidBloc.instance.findPerson();
  if (!person?.uniqueId) return;
  UserManagementBloc.instance.save(Object.assign(primaryUser, { uniquePersonId: person.uniqueId }));
}
