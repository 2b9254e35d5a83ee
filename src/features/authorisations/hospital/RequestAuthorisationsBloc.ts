import { authorisationRequest } from '../../../clients/administrator/authorisations/AuthorisationRequest';
import type { ICD10Code } from '../../../clients/administrator/lookups/ICD10Code';
import type { ProcedureCode } from '../../../clients/administrator/lookups/ProcedureCode';
import type { TreatingFacility, TreatingProvider } from '../../../clients/administrator/lookups/TreatingProvider';
import { requestAuthorisation, uploadAuthorisationDocument } from '../../../clients/administrator/treatments';
import { getBeneficiariesV2, getSchemeOption } from '../../../clients/product/membership';
import { dayOfMoment } from '../../../core/days';
import { CallFailure } from '../../../core/http/http';
import { needed } from '../../../core/records';
import { uuid } from '../../../core/utils';
import type { Flow } from '../../../forms/flow/Flow';
import type { Outcome } from '../../../forms/flow/Outcome';
import { sendAndVerify } from '../../../forms/flow/sendAndVerify';
import { withDocuments } from '../../../forms/flow/withDocuments';
import type { PickedFile } from '../../../forms/wizard/PickedFile';
import { displayName, MedicalAidBloc } from '../../member';

export const TITLE = 'Request authorisation';

/** The answers about a hospital stay or a scan. */
interface Answers {
  dependantCode: string;
  authType: string;
  /** Codes and practices are looked up for this day. */
  admissionDate: string;
  /** The day for which the codes and practices below were looked up. */
  lookedUpFor: string;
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

/** The query tells apart two steps that share a page. */
export const PROCEDURE = 'request-authorisations-admission-reason-page?code=procedure';
export const DIAGNOSIS = 'request-authorisations-admission-reason-page';

export type Step =
  | 'request-authorisations'
  | 'request-authorisations-terms-conditions'
  | 'request-authorisations-authorisation-type-page'
  | 'request-authorisations-admission-date'
  | typeof PROCEDURE
  | typeof DIAGNOSIS
  | 'request-authorisations-additional-codes-page'
  | 'request-authorisations-practitioner'
  | 'request-authorisations-facility'
  | 'request-authorisations-additional-notes'
  | 'request-authorisations-supporting-document-page'
  | 'request-authorisation-results-page';

export type RequestAuthorisationsBloc = Flow<Answers, Step>;

export interface PageProps {
  bloc: RequestAuthorisationsBloc;
}

export const MEDICAL = 'Medical admission:';

/** A medical admission has no procedure. */
export const hasProcedure = ({ authType }: Partial<Answers>): boolean => authType !== MEDICAL;

export const admissionDay = (bloc: RequestAuthorisationsBloc): string =>
  dayOfMoment(bloc.getData('admissionDate') ?? '');

const codeOf = (known: ICD10Code | null | undefined): string => needed(known?.code, 'code') as string;

async function requestFor(answers: Partial<Answers>) {
  const family = await getBeneficiariesV2();
  const plan = await getSchemeOption();
  const { additionalCodes = [] } = answers;
  const procedure = hasProcedure(answers) ? answers.procedure : null;
  return authorisationRequest(
    {
      memberNumber: MedicalAidBloc.memberNumber,
      dependantCode: needed(answers.dependantCode, 'dependantCode'),
      admissionDate: dayOfMoment(needed(answers.admissionDate, 'admissionDate')),
      procedureCode: procedure?.code,
      procedureSchema: procedure?.schema,
      clinicalCode: codeOf(answers.diagnosis),
      clinicalSchema: 'ICD',
      additionalCodes: answers.hasMoreCodes ? additionalCodes.map(codeOf) : null,
      treatingProvider: needed(answers.treatingProvider, 'treatingProvider'),
      treatingFacility: needed(answers.treatingFacility, 'treatingFacility'),
      notes: answers.notes?.trim(),
    },
    family,
    plan,
  );
}

/** Uploads each document under the caller reference number. Resolves to those that failed. */
export async function uploadDocuments(documents: readonly PickedFile[], reference: string): Promise<PickedFile[]> {
  const results = await Promise.all(
    documents.map(({ extension, mime, bytes }) =>
      uploadAuthorisationDocument({ name: `${uuid()}.${extension}`, extension, mime, bytes }, reference),
    ),
  );
  if (results.every(({ isSignedOut }) => isSignedOut)) throw new CallFailure('signed out');
  return documents.filter((_, index) => !results[index]?.success);
}

/** The member sees the authorisation number before the documents are uploaded. */
export async function submitData(answers: Partial<Answers>): Promise<Outcome> {
  const request = await requestFor(answers);
  const name = displayName(answers.dependantCode ?? null);
  const what = ['request for a hospital stay', name].filter(Boolean).join(' for ');
  const about = `hospital ${answers.dependantCode}`;
  // Idempotent: the administrator recognises a repeated request.
  const once = { about, what, id: JSON.stringify(request), page: '/authorisation-page' } as const;
  return withDocuments({
    what,
    send: () => sendAndVerify({ once, send: () => requestAuthorisation(request) }),
    documents: (answers.hasDocuments && answers.supportingDoc) || [],
    upload: async (documents, { data }) => (data ? uploadDocuments(documents, data) : null),
    page: (accepted) =>
      accepted?.data ? `/hospital-documents?reference=${accepted.data}` : '/request-hospital-authorisations',
  });
}
