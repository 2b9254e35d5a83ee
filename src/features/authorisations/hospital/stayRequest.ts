import { authorisationRequest } from '../../../clients/administrator/authorisations/AuthorisationRequest';
import type { ICD10Code } from '../../../clients/administrator/lookups/ICD10Code';
import type { ProcedureCode } from '../../../clients/administrator/lookups/ProcedureCode';
import type { TreatingFacility, TreatingProvider } from '../../../clients/administrator/lookups/TreatingProvider';
import { requestAuthorisation, uploadAuthorisationDocument } from '../../../clients/administrator/treatments';
import { getBeneficiariesV2, getSchemeOption } from '../../../clients/product/membership';
import type { Day } from '../../../core/days';
import type { DependantCode } from '../../../core/memberNumber';
import type { Result } from '../../../core/models/Result';
import { needed } from '../../../core/records';
import { uuid } from '../../../core/utils';
import type { PickedFile } from '../../../forms/blocks/PickedFile';
import type { LateDocuments } from '../../../forms/flow/DocumentsPage';
import { RequestKind } from '../../../forms/flow/RequestKind';
import type { Submission } from '../../../forms/flow/Submission';
import { submit } from '../../../forms/flow/submit';
import { MedicalAidBloc, nameKnown } from '../../member';

export const STAY_TITLE = 'Request authorisation';

/** The answers about a hospital stay or a scan. */
export interface StayAnswers {
  dependantCode: DependantCode;
  authType: string;
  /** Codes and practices are looked up for this day. */
  admissionDate: Day;
  /** The day for which the codes and practices below were looked up. */
  lookedUpFor: Day;
  /** Not sent for a medical admission. */
  procedure: ProcedureCode | null;
  diagnosis: ICD10Code | null;
  hasMoreCodes: boolean;
  additionalCodes: readonly ICD10Code[];
  treatingProvider: TreatingProvider | null;
  treatingFacility: TreatingFacility | null;
  notes: string;
  hasDocuments: boolean;
  supportingDoc: readonly PickedFile[] | null;
}

export const MEDICAL = 'Medical admission:';

/** A medical admission has no procedure. */
export const hasProcedure = ({ authType }: Partial<StayAnswers>): boolean => authType !== MEDICAL;

export const admissionDay = ({ admissionDate }: Partial<StayAnswers>): Day => needed(admissionDate, 'admissionDate');

const codeOf = (known: ICD10Code | null | undefined): string => needed(known?.code, 'code') as string;

async function requestFor(answers: Partial<StayAnswers>) {
  const family = await getBeneficiariesV2();
  const plan = await getSchemeOption();
  const { additionalCodes = [] } = answers;
  return authorisationRequest(
    {
      memberNumber: MedicalAidBloc.memberNumber,
      dependantCode: needed(answers.dependantCode, 'dependantCode'),
      admissionDate: admissionDay(answers),
      procedure: (hasProcedure(answers) && answers.procedure) || null,
      diagnosis: codeOf(answers.diagnosis),
      additionalCodes: answers.hasMoreCodes ? additionalCodes.map(codeOf) : [],
      treatingProvider: needed(answers.treatingProvider, 'treatingProvider'),
      treatingFacility: needed(answers.treatingFacility, 'treatingFacility'),
      notes: answers.notes?.trim() ?? '',
    },
    family,
    plan,
  );
}

/** Uploads documents for a stay that was accepted. What has arrived does not go out again. */
export const stayDocuments = new RequestKind<LateDocuments>(
  'documents of a stay',
  ({ documents, args: { reference = '' } }, request) =>
    request.sendEach(documents, ({ name, extension, mime, bytes }) => ({
      what: `upload of "${name}"`,
      subject: { reference, name, bytes },
      page: `/hospital-documents?reference=${reference}`,
      isHarmless: true,
      call: () => uploadAuthorisationDocument({ name: `${uuid()}.${extension}`, extension, mime, bytes }, reference),
    })),
  ({ args }) => args,
);

async function upload(documents: readonly PickedFile[], reference: string): Promise<Result> {
  const request = submit(stayDocuments, { documents, args: { reference } });
  const result = await request.answer;
  // The page of the stay shows the result.
  void request.shown();
  return result;
}

/** The member sees the authorisation number before the documents are uploaded. */
export async function submitData(answers: Partial<StayAnswers>, request: Submission): Promise<Result> {
  const what = `request for a hospital stay for ${nameKnown(answers.dependantCode)}`;
  request.begin(what);
  const stay = await requestFor(answers);
  const documents = (answers.hasDocuments && answers.supportingDoc) || [];
  return request.send(
    {
      what,
      // The administrator recognises a repeated request.
      id: stay,
      page: '/authorisation-page',
      call: () => requestAuthorisation(stay),
    },
    documents.length > 0 && {
      page: (accepted) => (accepted?.data ? `/hospital-documents?reference=${accepted.data}` : '/authorisation-page'),
      upload: ({ data }) => (data ? upload(documents, data) : null),
    },
  );
}
