import { getBeneficiariesV2 } from '../../clients/product/membership';
import { sameMember } from '../../core/session';
import { Variables } from '../../core/Variables';
import { MedicalAidBloc } from '../member';
import { UserManagementBloc } from './UserManagementBloc';

/** Completes the signed-in member by the id that health records go by: not every way of signing in tells it. */
export async function identifyPerson(): Promise<void> {
  const { primaryUser } = Variables;
  if (!primaryUser?.memberNumber || primaryUser.uniquePersonId) return;
  const isSameMember = sameMember();
  const { beneficiaries } = await getBeneficiariesV2();
  const own = beneficiaries.find(({ beneficiaryNumber }) => beneficiaryNumber === MedicalAidBloc.beneficiaryNumber);
  if (!own?.uniqueId || !isSameMember()) return;
  primaryUser.uniquePersonId = own.uniqueId;
  await UserManagementBloc.instance.save(primaryUser);
}
