import { uploadVeltDocuments } from '../../clients/administrator/dependants';
import { getBeneficiaries } from '../../clients/administrator/membership';
import type { FileDetails } from '../../core/models/FileDetails';
import { mayBeDone, type Result } from '../../core/models/Result';
import type { LateDocuments } from '../../forms/flow/DocumentsPage';
import { fingerprint } from '../../forms/flow/fingerprint';
import { RequestKind } from '../../forms/flow/RequestKind';
import type { RecordCheck } from '../../forms/flow/recordChecks';
import type { Submission } from '../../forms/flow/Submission';
import { getHolder, reloadFamily } from '../member';

/** Names by beneficiary number. */
type Family = Readonly<Record<string, string>>;

async function readFamily(): Promise<Family> {
  const { entry } = await getBeneficiaries();
  return Object.fromEntries(entry.map(({ resource }) => [resource.id ?? '', resource.shortName]));
}

const firstWord = (name: string): string | undefined => name.trim().toLowerCase().split(' ')[0];

/** Compares the first word only, because the administrator changes how names are written. */
const isNamed = (shortName: string, name: string): boolean => firstWord(shortName) === firstWord(name);

/** Checks by name in the family's list whether a new dependant was added. */
export const joining: RecordCheck<string, Family> = {
  read: readFamily,
  // A new entry must have the right name too: twins may be added at the same time.
  isMade: (now, asked, before) =>
    Object.entries(now).some(([number, known]) => !Object.hasOwn(before, number) && isNamed(known, asked)),
};

interface FamilyChange {
  /** The name of a new dependant, or the beneficiary number of one who leaves. */
  asked: string;
  /** Shown to the member, such as "request to add Amo". */
  what: string;
  call: () => Promise<Result>;
  /** Checks the family's list after a lost answer. */
  isMade: RecordCheck<string, Family>['isMade'];
  documents: readonly FileDetails[];
}

async function uploadFamilyDocuments(documents: readonly FileDetails[]): Promise<Result> {
  const { dependantCode } = await getHolder();
  return uploadVeltDocuments(dependantCode, documents);
}

/** Uploads the documents after the change was accepted. Reloads the family unless the change was refused. */
export async function changeFamily({ documents, ...change }: FamilyChange, request: Submission): Promise<Result> {
  const page =
    documents.length > 0 ? (`/family-documents?of=${fingerprint(change.asked)}` as const) : '/manage-dependant';
  const later = documents.length > 0 && { page: () => page, upload: () => uploadFamilyDocuments(documents) };
  const result = await request.send({ ...change, page, read: readFamily }, later);
  if (mayBeDone(result)) void reloadFamily();
  return result;
}

/** Documents that did not arrive with the change. */
export const familyDocuments = new RequestKind<LateDocuments>(
  'documents of the family',
  ({ documents }) => uploadFamilyDocuments(documents),
  ({ args }) => args,
);
