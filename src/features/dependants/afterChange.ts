import { uploadVeltDocuments } from '../../clients/administrator/dependants';
import type { FileDetails } from '../../core/models/FileDetails';
import type { Result } from '../../core/models/Result';
import { type Outcome, withDocuments } from '../../forms/flow/Outcome';
import { MedicalAidBloc } from '../member';

/** Lets the documents follow a change to the family that was accepted, and reads the family anew. */
export async function afterChange(result: Result, documents: readonly FileDetails[]): Promise<Outcome> {
  if (!result.success) return result;
  const { beneficiaryNumber, memberNumber } = MedicalAidBloc;
  const upload = () => uploadVeltDocuments(beneficiaryNumber, memberNumber, documents);
  const [outcome] = await Promise.all([
    documents.length > 0 ? withDocuments(result, upload) : result,
    MedicalAidBloc.instance.reloadBeneficiaries(),
  ]);
  return outcome;
}
