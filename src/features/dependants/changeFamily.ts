import { uploadVeltDocuments } from '../../clients/administrator/dependants';
import { getBeneficiaries } from '../../clients/administrator/membership';
import { CallFailure } from '../../core/http/http';
import type { FileDetails } from '../../core/models/FileDetails';
import type { Result } from '../../core/models/Result';
import type { Outcome } from '../../forms/flow/Outcome';
import type { RecordCheck } from '../../forms/flow/pendingRequests';
import { sendAndVerify } from '../../forms/flow/sendAndVerify';
import { withDocuments } from '../../forms/flow/withDocuments';
import { getHolder, MedicalAidBloc, reloadFamily } from '../member';

const DOCUMENTS = '/family-documents';

/** Names by beneficiary number. */
type Family = Readonly<Record<string, string>>;

async function readFamily(): Promise<Family> {
  const { entry } = await getBeneficiaries(MedicalAidBloc.memberNumber);
  return Object.fromEntries(entry.map(({ resource }) => [resource.id ?? '', resource.shortName]));
}

/** Compares the first word only, because the administrator changes how names are written. */
const isNamed = (shortName: string, name: string): boolean =>
  shortName.toLowerCase().startsWith(name.trim().toLowerCase().split(' ')[0] ?? '');

/** Checks by name in the family's list whether a new dependant was added. */
export const joining: RecordCheck<string, Family> = {
  read: readFamily,
  // A new entry must have the right name too: twins may be added at the same time.
  isMade: (now, asked, before) =>
    Object.entries(now).some(([number, known]) => !Object.hasOwn(before, number) && isNamed(known, asked)),
};

interface Change {
  /** The name of a new dependant, or the beneficiary number of one who leaves. */
  asked: string;
  /** Shown to the member, such as "request to add Amo". */
  what: string;
  send: () => Promise<Result>;
  /** Checks the family's list after a lost answer. */
  isMade: RecordCheck<string, Family>['isMade'];
  documents: readonly FileDetails[];
}

/** Resolves to the documents that failed to upload. */
export async function uploadFamilyDocuments<F extends FileDetails>(papers: readonly F[]): Promise<readonly F[]> {
  const { memberNumber, dependantCode } = await getHolder();
  const { success, isSignedOut } = await uploadVeltDocuments(dependantCode, memberNumber, papers);
  if (isSignedOut) throw new CallFailure('signed out');
  return success ? [] : papers;
}

/** Uploads the documents after the change was accepted. Reloads the family unless the change was refused. */
export function changeFamily({ asked, what, send, isMade, documents }: Change): Promise<Outcome> {
  const change = async () => {
    const page = documents.length > 0 ? DOCUMENTS : '/manage-dependant';
    const outcome = await sendAndVerify({ asked, once: { about: what, what, page }, read: readFamily, isMade, send });
    if (outcome.success || outcome.isUnknown) void reloadFamily();
    return outcome;
  };
  return withDocuments({ what, send: change, documents, upload: uploadFamilyDocuments, page: () => DOCUMENTS });
}
