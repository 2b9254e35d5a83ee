import { getBeneficiariesV2 } from '../../clients/product/membership';
import type { Beneficiary } from '../../clients/product/membership/BeneficiariesV2';
import { confirmTravelInsuranceRequest, requestTravelInsuranceQuotation } from '../../clients/product/travel';
import { settle } from '../../clients/settle';
import { addMonths, dayOfMoment, today } from '../../core/days';
import { accepted, type Result } from '../../core/models/Result';
import { needed } from '../../core/records';
import { Flow, type Steps } from '../../forms/flow/Flow';
import type { Outcome } from '../../forms/flow/Outcome';
import { type PendingRequest, pendingRequests } from '../../forms/flow/pendingRequests';
import { sendAndVerify } from '../../forms/flow/sendAndVerify';
import { getBeneficiaryNumber, getCurrentBeneficiaryDetails } from '../member';

export const TITLE = 'Travel Insurance';

export interface PageProps {
  bloc: TravelInsuranceBloc;
}

/** Reasons for travel, with the insurer's codes. */
export const travelReasonMapping = { Business: 'B', Leisure: 'L' } as const;

interface Trip {
  /** The principal member chooses who travels. Dependants can only insure themselves. */
  isPrincipal: boolean;
  departureDate: string;
  returnDate: string;
  travelReason: keyof typeof travelReasonMapping;
  /** The family, once loaded. */
  dependants: readonly Beneficiary[];
  /** In the order in which they were chosen. */
  selectedDependants: readonly Beneficiary[];
}

/** The insurer's code for the only kind of trip that is covered. */
const TRIP_TYPE = 'W2';

const TOO_OLD_IN_MONTHS = 71 * 12;

/** The insurer needs a birth date. On business trips the cover ends with the 71st birthday. */
function isInsurable({ birthDate }: Beneficiary, travelReason: Trip['travelReason'] | undefined): boolean {
  if (!birthDate || Number.isNaN(Date.parse(birthDate))) return false;
  return travelReason !== 'Business' || addMonths(dayOfMoment(birthDate), TOO_OLD_IN_MONTHS) > today();
}

type Step =
  | 'travel-insurance-terms'
  | 'travel-insurance-select-dates'
  | 'travel-insurance-select-dependants'
  | 'travel-insurance-results';

export class TravelInsuranceBloc extends Flow<Trip, Step> {
  constructor(steps: Steps<Trip, Step>) {
    super(steps, { title: TITLE, send: (trip) => this.submit(trip) });
  }

  areDatesInOrder(): boolean {
    const { departureDate = '', returnDate = '' } = this.given;
    return dayOfMoment(returnDate) >= dayOfMoment(departureDate);
  }

  /** Loaded once per trip. */
  async getDependants(): Promise<readonly Beneficiary[]> {
    const known = this.getData('dependants');
    if (known) return known;
    const { beneficiaries } = await getBeneficiariesV2();
    this.addData('dependants', beneficiaries);
    return beneficiaries;
  }

  private async travellers(trip: Partial<Trip>): Promise<readonly Beneficiary[]> {
    const { isPrincipal, dependants, selectedDependants } = trip;
    if (needed(isPrincipal, 'isPrincipal')) return needed(selectedDependants, 'selectedDependants');
    const beneficiaryNumber = await getBeneficiaryNumber();
    const family = dependants ?? (await getBeneficiariesV2()).beneficiaries;
    return [
      needed(
        family.find((one) => one.beneficiaryNumber === beneficiaryNumber),
        'traveller',
      ),
    ];
  }

  /** Rejects when there is no quote; nothing is booked then. */
  private async submit(trip: Partial<Trip>): Promise<Outcome> {
    const { selectedDependants = [], departureDate, returnDate, travelReason } = trip;
    if (!selectedDependants.every((traveller) => isInsurable(traveller, travelReason))) {
      this.addData('selectedDependants', []);
      return { success: false, message: 'Dependants must be younger than 71 years for business travel insurance' };
    }
    // Her record identifies her within the family, which decides who may travel.
    const member = await getCurrentBeneficiaryDetails();
    const travellers = await this.travellers(trip);
    const cover = {
      tripType: TRIP_TYPE,
      dateFrom: dayOfMoment(needed(departureDate, 'departureDate')),
      dateTo: dayOfMoment(needed(returnDate, 'returnDate')),
      purposeOfTravel: travelReasonMapping[needed(travelReason, 'travelReason')],
      travellers: travellers.map(({ birthDate }) => ({ dateOfBirth: birthDate })),
    };
    const names = travellers.map(({ name: { official } }) => ({
      title: official.prefix,
      firstName: official.given,
      lastName: official.family,
    }));
    const confirm = (quote: string) =>
      settle('confirm_travel_insurance', () =>
        confirmTravelInsuranceRequest({ referenceNumber: quote, travellers: names }, member).then(() => accepted),
      );
    const about = `trip ${JSON.stringify([cover, names])}`;
    const [pending] = await pendingRequests.about(about);
    if (pending) return this.confirmAgain(pending, confirm);
    const quote = needed((await requestTravelInsuranceQuotation(cover, member)).reference, 'quote');
    return sendAndVerify({
      asked: quote,
      once: { about, what: 'travel insurance', page: '/travel-insurance-terms' },
      send: () => confirm(quote),
    });
  }

  /**
   * Retries a confirmation without a reply. That is safe: a quote can become only one policy. The insurer refuses a
   * used quote and an expired one alike, so after a refusal the member decides whether to buy new cover.
   */
  private async confirmAgain(pending: PendingRequest, confirm: (quote: string) => Promise<Result>): Promise<Outcome> {
    await pendingRequests.save(Object.assign(pending, { isTold: false }));
    const outcome = await confirm(String(pending.asked));
    // When she is signed out, the request never reached the insurer.
    if (outcome.success || outcome.isUnknown || outcome.isSignedOut) {
      void pendingRequests.markTold(pending, outcome.success ? pending.sentence(outcome) : null);
      return outcome;
    }
    const message = `This trip may be insured already: your request went out ${pending.time}. Please look for an email from the insurer. If you send this again, you buy new cover and may pay twice.`;
    void pendingRequests.markTold(pending, message);
    return { success: false, isHeldBack: true, message };
  }
}
