import { getBeneficiariesV2 } from '../../clients/product/membership';
import { sameMember } from '../../core/session';
import { Variables } from '../../core/Variables';
import { MedicalAidBloc } from '../member';
import { UserManagementBloc } from './UserManagementBloc';

/**
 * Completes the signed-in member by what their way of signing in left open: who of the family they are, and the id that
 * health records go by.
 */
export async function identifyPerson(): Promise<void> {
  const { primaryUser } = Variables;
  const { beneficiaryNumber } = MedicalAidBloc;
  if (!primaryUser?.memberNumber || (beneficiaryNumber && primaryUser.uniquePersonId)) return;
  const isSameMember = sameMember();
  const { beneficiaries } = await getBeneficiariesV2();
  const own = beneficiaries.find((person) =>
    beneficiaryNumber
      ? person.beneficiaryNumber === beneficiaryNumber
      : person.idNumber && person.idNumber === primaryUser.idNumber,
  );
  if (!own || !isSameMember()) return;
  MedicalAidBloc.beneficiaryNumber = own.beneficiaryNumber;
  if (!own.uniqueId) return;
  primaryUser.uniquePersonId = own.uniqueId;
  await UserManagementBloc.instance.save(primaryUser);
}
