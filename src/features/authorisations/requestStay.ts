import {
  getPreAuthorisations,
  getPreAuthorisationsDetails,
  newAuthorisation,
} from '../../clients/administrator/authorisations';
import { FacilityAuthorisationRequest } from '../../clients/administrator/authorisations/FacilityAuthorisationRequest';
import { timestampOf } from '../../core/dates';
import { localDay } from '../../core/days';
import type { Result } from '../../core/models/Result';
import type { Submission } from '../../forms/flow/Submission';
import { nameKnown } from '../member';

/** Requests a hospital stay. If the answer is lost, the patient's list shows whether this stay was added. */
export function requestStay(stay: FacilityAuthorisationRequest, request: Submission): Promise<Result> {
  const { beneficiaryNumber } = stay;
  const readNumbers = async () => {
    const { authorisations } = await getPreAuthorisations(beneficiaryNumber);
    return authorisations.flatMap(({ number }) => number ?? []);
  };
  const isFor = async (number: string, asked: FacilityAuthorisationRequest) => {
    const { details, facilityNumber } = await getPreAuthorisationsDetails(number, beneficiaryNumber);
    const start = details.hospitalization?.start;
    const isSameDay = Boolean(start) && localDay(new Date(timestampOf(start ?? ''))) === asked.hospitalisationFromDate;
    return isSameDay && facilityNumber !== null && facilityNumber === asked.facilityNumber;
  };
  return request.send({
    what: `request for a hospital stay for ${nameKnown(beneficiaryNumber)}`,
    page: `authorisations?patient=${beneficiaryNumber ?? ''}`,
    asked: stay.toMap(),
    read: readNumbers,
    isMade: async (now, asked, before) => {
      const added = now.filter((number) => !before.includes(number));
      const wanted = FacilityAuthorisationRequest.fromMap(asked);
      return (await Promise.all(added.map((number) => isFor(number, wanted)))).includes(true);
    },
    call: () => newAuthorisation(stay),
  });
}
