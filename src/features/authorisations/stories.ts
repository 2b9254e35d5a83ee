import { getPreAuthorisations } from '../../clients/administrator/authorisations';
import type { AuthorisationDetailsAdaptor } from '../../clients/administrator/authorisations/AuthorisationDetails';
import type { Authorisation } from '../../clients/administrator/authorisations/PreAuthorisations';
import { DateUtil, timestampOf } from '../../core/dates';
import { nullOnError } from '../../core/log/nullOnError';
import type { DependantCode } from '../../core/memberNumber';
import { toSentenceCase, waitAtMost } from '../../core/utils';
import type { StorySource } from '../health-story';
import { getBeneficiaryNumber, isCurrentUserOrPrimary } from '../member';
import { authorisationStatusKind } from './describe';
import { patientName } from './Patient';
import { hasStayPage, openStay, readStay, stayAddress } from './stayDetails';

/** The timeline is shown without the details that take longer than this. */
const TIMEOUT = 3_000;

/** Only the details have the date and the status. */
async function detailsOf(patient: DependantCode, stays: readonly Authorisation[]) {
  const known = new Map<Authorisation, AuthorisationDetailsAdaptor>();
  const read = async (stay: Authorisation) => {
    const details = await nullOnError('authorisation_state', () => readStay(patient, stay));
    if (details) known.set(stay, details);
  };
  await waitAtMost(TIMEOUT, Promise.all(stays.map(read)));
  return known;
}

export const authorisationStories: StorySource = async ({ beneficiaryNumber }) => {
  const own = await getBeneficiaryNumber();
  // A link may name anybody.
  const patient = beneficiaryNumber && isCurrentUserOrPrimary(beneficiaryNumber) ? beneficiaryNumber : own;
  const { authorisations } = await getPreAuthorisations(patient);
  const [details, name] = await Promise.all([detailsOf(patient, authorisations), patientName(patient)]);
  return authorisations.map((authorisation) => {
    const { status, dateCreated } = details.get(authorisation) ?? { status: null, dateCreated: null };
    // One without a date comes first.
    const timestamp = dateCreated ? timestampOf(dateCreated) : Date.now();
    return {
      title: `Authorisation number ${authorisation.number ?? ''}`,
      subtitle1: authorisation.name ?? name,
      subtitle2: dateCreated && DateUtil.timestampToDate(timestamp),
      status: status ? { kind: authorisationStatusKind({ status }), label: toSentenceCase(status) } : undefined,
      keyword: status,
      timestamp,
      callback: hasStayPage()
        ? async (bloc) => {
            const address = await bloc.wait(() => stayAddress(patient, authorisation));
            if (address) openStay(address);
          }
        : undefined,
    };
  });
};
