import { uploadVeltDocuments } from '../../clients/administrator/dependants';
import { getBeneficiaries } from '../../clients/administrator/membership';
import type { FileDetails } from '../../core/models/FileDetails';
import type { Result } from '../../core/models/Result';
import { type Outcome, withDocuments } from '../../forms/flow/Outcome';
import { onRecord } from '../../forms/flow/onRecord';
import { MedicalAidBloc } from '../member';

/** Their names by beneficiary number. */
type Family = Readonly<Record<string, string>>;

interface Change {
  /** Who joins or leaves, by what the family tells of them. */
  asked: string;
  /** The member's words for it, such as "request to add Amo". */
  what: string;
  send: () => Promise<Result>;
  /** What the family itself tells, should no answer come. */
  isMade: (now: Family, asked: string, before: Family) => boolean;
  documents: readonly FileDetails[];
}

/** Once a change to the family is accepted, its documents follow. The family is read anew unless it was refused. */
export async function changeFamily({ asked, what, send, isMade, documents }: Change): Promise<Outcome> {
  const { beneficiaryNumber, memberNumber } = MedicalAidBloc;
  const read = async (): Promise<Family> => {
    const { entry } = await getBeneficiaries(memberNumber, { cache: false });
    return Object.fromEntries(entry.map(({ resource }) => [resource.id ?? '', resource.shortName]));
  };
  const result = await onRecord({ asked, once: { about: what, what }, read, isMade, send });
  const isRefused = !result.success && !result.isUnknown;
  if (isRefused) return result;
  void MedicalAidBloc.instance.reloadBeneficiaries();
  if (!result.success || documents.length === 0) return result;
  const upload = () => uploadVeltDocuments(beneficiaryNumber, memberNumber, documents);
  return { ...result, later: withDocuments(result, upload) };
}
