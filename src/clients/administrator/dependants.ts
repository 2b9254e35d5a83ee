import { localTime } from '../../core/dates';
import type { DependantCode } from '../../core/memberNumber';
import type { FileDetails } from '../../core/models/FileDetails';
import type { Result } from '../../core/models/Result';
import { bytesToBase64, removeNullValues } from '../../core/utils';
import { addressAbout } from '../call';
import type { ConditionsDetails } from './dependants/ConditionsDetails';
import { adminTerm, type TerminationReason, terminationReasonMap } from './dependants/codes';
import type { PatientDetails } from './dependants/PatientDetails';
import type { PreviousCoverDetails } from './dependants/PreviousCoverDetails';
import { membershipAddress, ownNumber } from './requests';
import { write } from './write';

/** Everything that the member has entered about a new dependant. */
export interface NewDependant {
  patientDetails: PatientDetails;
  conditionsDetails: readonly ConditionsDetails[];
  previousCover: PreviousCoverDetails;
}

/** Requests cover for a dependant. On success the message is the reference number. */
export function addNewDependant({ patientDetails, conditionsDetails, previousCover }: NewDependant): Promise<Result> {
  const conditions = conditionsDetails.map((details) => details.toCondition());
  const resources = [patientDetails.toPatient(), ...conditions, previousCover.toCoverage()];
  const bundle = {
    resourceType: 'Bundle',
    meta: { versionId: '1.0', lastUpdated: localTime(), security: [{ system: adminTerm('source'), code: 'P' }] },
    type: 'transaction',
    entry: resources.map((resource) => ({ resource })),
  };
  return write(membershipAddress('beneficiaries', 'add'), removeNullValues(bundle), {
    event: 'add_new_dependant',
    code: 'status',
    message: 'referenceNo',
    needsStatus200: true,
  });
}

/** Ends a dependant's cover on this day. */
export function removeDependant(
  beneficiaryNumber: DependantCode | null,
  reason: TerminationReason,
  day: string,
): Promise<Result> {
  const task = {
    resourceType: 'Task',
    id: null,
    meta: { versionId: '1', lastUpdated: localTime() },
    identifier: [
      { type: { text: 'MembershipNumber' }, value: ownNumber() },
      { type: { text: 'BeneficiaryNumber' }, value: beneficiaryNumber },
    ],
    status: 'requested',
    statusReason: {
      extension: [{ url: adminTerm('terminationReasonDate'), valueDate: day }],
      coding: [{ system: adminTerm('terminationReason'), code: terminationReasonMap[reason] }],
    },
    intent: 'proposal',
    executionPeriod: { start: day },
  };
  return write(membershipAddress('beneficiaries', 'terminate'), task, {
    event: 'remove_dependant',
    code: 'resultCode',
    needsStatus200: true,
  });
}

/** Uploads documents for a beneficiary. */
export function uploadVeltDocuments(
  beneficiaryNumber: DependantCode | null,
  documents: readonly FileDetails[],
): Promise<Result> {
  const address = addressAbout(membershipAddress('documents'), { dependantNumber: beneficiaryNumber });
  const bundle = {
    resourceType: 'Bundle',
    meta: { versionId: '1', lastUpdated: localTime() },
    type: 'collection',
    entry: documents.map(({ name, mime, bytes }) => ({
      resource: { resourceType: 'Binary', id: name, contentType: mime, content: bytesToBase64(bytes) },
    })),
  };
  return write(address, removeNullValues(bundle), {
    event: 'upload_velt_documents',
    code: 'resultCode',
    needsStatus200: true,
  });
}
