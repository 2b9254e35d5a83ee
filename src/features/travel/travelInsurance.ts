import { getBeneficiariesV2 } from '../../clients/product/membership';
import type { Beneficiary } from '../../clients/product/membership/BeneficiariesV2';
import { confirmTravelInsuranceRequest, requestTravelInsuranceQuotation } from '../../clients/product/travel';
import { settle } from '../../clients/settle';
import { addMonths, type Day, dayOfMoment, today } from '../../core/days';
import { accepted, type Result } from '../../core/models/Result';
import { needed } from '../../core/records';
import { fingerprint } from '../../forms/flow/fingerprint';
import { pendingRequests } from '../../forms/flow/pendingRequests';
import { RequestKind } from '../../forms/flow/RequestKind';
import { findPerson, getCurrentBeneficiaryDetails } from '../member';

export const TRAVEL_TITLE = 'Travel Insurance';
const KIND = 'travel insurance';

/** Reasons for travel, with the insurer's codes. */
const travelReasonMapping = { Business: 'B', Leisure: 'L' } as const;

export interface Trip {
  /** The principal member chooses who travels. Dependants can only insure themselves. */
  isPrincipal: boolean;
  departureDate: Day;
  returnDate: Day;
  travelReason: keyof typeof travelReasonMapping;
  /** In the order in which they were chosen. */
  selectedDependants: readonly Beneficiary[];
}

/** The insurer's code for the only kind of trip that is covered. */
const TRIP_TYPE = 'W2';

const TOO_OLD_IN_MONTHS = 71 * 12;

/** Why the insurer doesn't cover somebody; null if it does. On business trips the cover ends with the 71st birthday. */
function objectionTo({ birthDate, name }: Beneficiary, travelReason: Trip['travelReason'] | undefined): string | null {
  if (!birthDate || Number.isNaN(Date.parse(birthDate)))
    return `We don't have the date of birth of ${name.official.given ?? 'a traveller'}. Please contact support.`;
  const isTooOld = addMonths(dayOfMoment(birthDate), TOO_OLD_IN_MONTHS) <= today();
  return travelReason === 'Business' && isTooOld
    ? 'Dependants must be younger than 71 years for business travel insurance'
    : null;
}

export function areDatesInOrder({ departureDate, returnDate }: Partial<Trip>): boolean {
  return departureDate !== undefined && returnDate !== undefined && returnDate >= departureDate;
}

/** The family, without those whose cover has ended. */
export const getDependants = async (): Promise<readonly Beneficiary[]> =>
  (await getBeneficiariesV2()).beneficiaries.filter(({ active }) => active !== false);

async function travellersOf({ isPrincipal, selectedDependants }: Partial<Trip>): Promise<readonly Beneficiary[]> {
  if (needed(isPrincipal, 'isPrincipal')) return needed(selectedDependants, 'selectedDependants');
  return [needed(await findPerson(), 'traveller')];
}

/** Whether the insurer refuses somebody. The member then has to choose again. */
export const isTravellerRefused = ({ selectedDependants = [], travelReason }: Partial<Trip>): boolean =>
  selectedDependants.some((traveller) => objectionTo(traveller, travelReason));

/** Rejects when there is no quote; nothing is booked then. */
export const travelInsurance = new RequestKind(KIND, async (trip: Partial<Trip>, request): Promise<Result> => {
  const { departureDate, returnDate, travelReason } = trip;
  const what = 'travel insurance';
  request.begin(what);
  const travellers = await travellersOf(trip);
  const objection = travellers.map((traveller) => objectionTo(traveller, travelReason)).find(Boolean);
  if (objection) return { status: 'refused', message: objection };
  const member = await getCurrentBeneficiaryDetails();
  const cover = {
    tripType: TRIP_TYPE,
    dateFrom: needed(departureDate, 'departureDate'),
    dateTo: needed(returnDate, 'returnDate'),
    purposeOfTravel: travelReasonMapping[needed(travelReason, 'travelReason')],
    travellers: travellers.map(({ birthDate }) => ({ dateOfBirth: birthDate })),
  };
  const names = travellers.map(({ name: { official } }) => ({
    title: official.prefix,
    firstName: official.given,
    lastName: official.family,
  }));
  const journey = { cover, names };
  const [earlier] = await pendingRequests.unknown(KIND, fingerprint(journey));
  // A confirmation without a reply is repeated. That is safe: a quote can become only one policy.
  const quote = earlier
    ? String(earlier.asked)
    : needed((await requestTravelInsuranceQuotation(cover, member)).reference, 'quote');
  const result = await request.send({
    what,
    subject: journey,
    id: quote,
    asked: quote,
    call: () =>
      settle('confirm_travel_insurance', () =>
        confirmTravelInsuranceRequest({ referenceNumber: quote, travellers: names }, member).then(() => accepted),
      ),
  });
  if (!earlier || result.status !== 'refused') return result;
  // The insurer refuses a used quote and an expired one alike, so she decides whether to buy new cover.
  const message = `This trip may be insured already: your request went out ${earlier.time}. Please look for an email from the insurer. If you send this again, you buy new cover and may pay twice.`;
  request.note(earlier, { status: 'refused', message });
  return { status: 'held back', message };
});
