import { uploadVeltDocuments } from '../../clients/administrator/dependants';
import { getBeneficiaries } from '../../clients/administrator/membership';
import type { Beneficiaries } from '../../clients/administrator/membership/Beneficiaries';
import type { FileDetails } from '../../core/models/FileDetails';
import type { Result } from '../../core/models/Result';
import { type Outcome, onRecord, withDocuments } from '../../forms/flow/Outcome';
import { MedicalAidBloc } from '../member';

interface Change {
  /** What is asked for, as it is sent. */
  asked: object;
  send: () => Promise<Result>;
  /** What the family itself tells, should no answer come. */
  isMade: (now: Beneficiaries, before: Beneficiaries) => boolean;
  documents: readonly FileDetails[];
}

/** Once a change to the family is accepted, its documents follow. The family is read anew unless it was refused. */
export async function changeFamily({ asked, send, isMade, documents }: Change): Promise<Outcome> {
  const { beneficiaryNumber, memberNumber } = MedicalAidBloc;
  const read = () => getBeneficiaries(memberNumber, { cache: false });
  const result = await onRecord({ once: asked, read, isMade, send });
  const isRefused = !result.success && !result.isUnknown;
  if (isRefused) return result;
  void MedicalAidBloc.instance.reloadBeneficiaries();
  if (!result.success || documents.length === 0) return result;
  const upload = () => uploadVeltDocuments(beneficiaryNumber, memberNumber, documents);
  return { ...result, later: withDocuments(result, upload) };
}
