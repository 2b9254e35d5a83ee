import { authorisationRequest } from '../../../clients/administrator/authorisations/AuthorisationRequest';
import type { ICD10Code } from '../../../clients/administrator/lookups/ICD10Code';
import type { ProcedureCode } from '../../../clients/administrator/lookups/ProcedureCode';
import type { TreatingFacility, TreatingProvider } from '../../../clients/administrator/lookups/TreatingProvider';
import { requestAuthorisation, uploadAuthorisationDocument } from '../../../clients/administrator/treatments';
import { getBeneficiariesV2, getSchemeOption } from '../../../clients/product/membership';
import { CallFailure } from '../../../core/http/http';
import { needed } from '../../../core/records';
import { uuid } from '../../../core/utils';
import type { Flow } from '../../../forms/flow/Flow';
import type { Outcome } from '../../../forms/flow/Outcome';
import { sendAndVerify } from '../../../forms/flow/sendAndVerify';
import { withDocuments } from '../../../forms/flow/withDocuments';
import { dayOfMoment } from '../../../forms/pickers/days';
import type { PickedFile } from '../../../forms/wizard/PickedFile';
import { displayName, MedicalAidBloc } from '../../member';

export const TITLE = 'Request authorisation';

/** What the member tells of a stay in hospital or of a scan. */
interface Answers {
  /** Whom it is for. */
  dependantCode: string;
  authType: string;
  /** The administrator knows codes and practices by this day. */
  admissionDate: string;
  /** The day for which those below were looked up. */
  lookedUpFor: string;
  /** What is done there; it does not count in a medical admission. */
  procedure: ProcedureCode | null;
  /** Why. */
  diagnosis: ICD10Code | null;
  hasMoreCodes: boolean;
  additionalCodes: readonly ICD10Code[];
  treatingProvider: TreatingProvider | null;
  treatingFacility: TreatingFacility | null;
  notes: string;
  hasDocuments: boolean;
  supportingDoc: readonly PickedFile[] | null;
}

/** What stands behind "?" tells pages of one name apart. */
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

/** Whether something is done there that has a code of its own. */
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

/** Documents are handed in under the caller reference number, each under a name of its own. Answers those that were not. */
export async function uploadDocuments(documents: readonly PickedFile[], reference: string): Promise<PickedFile[]> {
  const results = await Promise.all(
    documents.map(({ extension, mime, bytes }) =>
      uploadAuthorisationDocument({ name: `${uuid()}.${extension}`, extension, mime, bytes }, reference),
    ),
  );
  if (results.every(({ isSignedOut }) => isSignedOut)) throw new CallFailure('signed out');
  return documents.filter((_, index) => !results[index]?.success);
}

/** Asks for the authorisation. Its number does not wait for the documents. */
export async function submitData(answers: Partial<Answers>): Promise<Outcome> {
  const request = await requestFor(answers);
  const name = displayName(answers.dependantCode ?? null);
  const what = ['request for a hospital stay', name].filter(Boolean).join(' for ');
  const about = `hospital ${answers.dependantCode}`;
  // The administrator knows the very same request again.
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
