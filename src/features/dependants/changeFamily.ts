import { uploadVeltDocuments } from '../../clients/administrator/dependants';
import { getBeneficiaries } from '../../clients/administrator/membership';
import { CallFailure } from '../../core/http/http';
import type { FileDetails } from '../../core/models/FileDetails';
import type { Result } from '../../core/models/Result';
import type { Outcome } from '../../forms/flow/Outcome';
import type { RecordCheck } from '../../forms/flow/pendingRequests';
import { sendAndVerify } from '../../forms/flow/sendAndVerify';
import { withDocuments } from '../../forms/flow/withDocuments';
import { MedicalAidBloc, reloadFamily } from '../member';

const DOCUMENTS = '/family-documents';

/** Their names by beneficiary number. */
type Family = Readonly<Record<string, string>>;

async function readFamily(): Promise<Family> {
  const { entry } = await getBeneficiaries(MedicalAidBloc.memberNumber, { cache: false });
  return Object.fromEntries(entry.map(({ resource }) => [resource.id ?? '', resource.shortName]));
}

/** The administrator writes names in its own way, but they begin alike. */
const isNamed = (shortName: string, name: string): boolean =>
  shortName.toLowerCase().startsWith(name.trim().toLowerCase().split(' ')[0] ?? '');

/** What the family tells of somebody who was to join it, by name. */
export const joining: RecordCheck<string, Family> = {
  read: readFamily,
  // Twins may be on their way at once.
  isMade: (now, asked, before) =>
    Object.entries(now).some(([number, known]) => !Object.hasOwn(before, number) && isNamed(known, asked)),
};

interface Change {
  /** Who joins or leaves, by what the family tells of them. */
  asked: string;
  /** The member's words for it, such as "request to add Amo". */
  what: string;
  send: () => Promise<Result>;
  /** What the family itself tells, should no answer come. */
  isMade: RecordCheck<string, Family>['isMade'];
  documents: readonly FileDetails[];
}

/** Files papers with the membership. Answers those that have not arrived. */
export async function uploadPapers<F extends FileDetails>(papers: readonly F[]): Promise<readonly F[]> {
  const { beneficiaryNumber, memberNumber } = MedicalAidBloc;
  const { success, isSignedOut } = await uploadVeltDocuments(beneficiaryNumber, memberNumber, papers);
  if (isSignedOut) throw new CallFailure('signed out');
  return success ? [] : papers;
}

/** Once a change to the family is accepted, its documents follow. The family is read anew unless it was refused. */
export function changeFamily({ asked, what, send, isMade, documents }: Change): Promise<Outcome> {
  const change = async () => {
    const page = documents.length > 0 ? DOCUMENTS : '/manage-dependant';
    const outcome = await sendAndVerify({ asked, once: { about: what, what, page }, read: readFamily, isMade, send });
    if (outcome.success || outcome.isUnknown) void reloadFamily();
    return outcome;
  };
  return withDocuments({ what, send: change, documents, upload: uploadPapers, page: () => DOCUMENTS });
}
