import { uploadVeltDocuments } from '../../clients/administrator/dependants';
import type { FileDetails } from '../../core/models/FileDetails';
import type { Result } from '../../core/models/Result';
import { sameMember } from '../../core/session';
import { type Outcome, withDocuments } from '../../forms/flow/Outcome';
import { MedicalAidBloc } from '../member';

/** Once a change to the family is accepted, its documents follow, and the family is read anew. */
export async function afterChange(change: Promise<Result>, documents: readonly FileDetails[]): Promise<Outcome> {
  const { beneficiaryNumber, memberNumber } = MedicalAidBloc;
  const isSameMember = sameMember();
  const result = await change;
  // Whoever has signed in meanwhile must not receive these documents.
  if (!result.success || !isSameMember()) return result;
  const upload = () => uploadVeltDocuments(beneficiaryNumber, memberNumber, documents);
  const [outcome] = await Promise.all([
    documents.length > 0 ? withDocuments(result, upload) : result,
    MedicalAidBloc.instance.reloadBeneficiaries(),
  ]);
  return outcome;
}
