import { CallFailure } from '../../core/http/http';
import { Refusal } from '../../core/http/Refusal';
import { record, text } from '../../core/records';
import { configuration } from '../../core/Variables';
import type { BeneficiaryDetails } from '../administrator/membership/BeneficiaryDetails';
import { callForMember, productAddress } from './requests';

/** A trip to be insured. */
export interface TravelInsuranceQuoteRequest {
  /** The insurer's code for the kind of trip. */
  tripType: string;
  dateFrom: string;
  dateTo: string;
  /** The insurer's code: "B" for business, "L" for leisure. */
  purposeOfTravel: string;
  travellers: readonly { dateOfBirth: string | null }[];
}

export class TravelInsuranceQuote extends record({
  Response: text,
  /** Needed to book the cover. */
  reference: text,
  productName: text,
  maxDaysTrip: text,
}) {}

export interface TravelInsuranceConfirmationRequest {
  /** The reference of the quote. */
  referenceNumber: string | null;
  travellers: readonly { title: string | null; firstName: string | null; lastName: string | null }[];
}

export class TravelInsuranceConfirmation extends record({
  ReturnMessage: text,
  policyId: text,
  ActualPolicyNo: text,
  memberId: text,
}) {}

/** The member's data in the administrator's record. */
const memberFields = (member: BeneficiaryDetails) => ({
  emailAddress: member.getEmail('home') ?? member.getEmail('work'),
  scheme: configuration().scheme,
});

function policyHolder(member: BeneficiaryDetails) {
  const name = member.name?.[0];
  const address = member.getAddress('physical');
  return {
    policyHolderTitle: name?.prefix?.[0] ?? '',
    policyHolderFirstName: name?.given?.[0] ?? '',
    policyHolderLastName: name?.family ?? '',
    addressLine1: address?.line?.[0] ?? '',
    addressLine2: address?.line?.[1] ?? '',
    addressLine3: address?.city ?? '',
    mobileNumber: null,
  };
}

function askInsurer<R>(
  step: 'init' | 'confirm',
  read: (body: string) => R,
  request: object,
  member: BeneficiaryDetails,
) {
  return callForMember(productAddress('v1', 'travel', 'insurance', step), read, {
    question: { ...request, ...memberFields(member) },
  });
}

/** If there is no number, the insurer's text is the reason, unless it is "OK". */
const reasonIn = (words: string | null): string | null => (words === 'OK' ? null : words);

/** Requests a quote for a trip. Without a reference it can't be booked, which means that the insurer has refused. */
export const requestTravelInsuranceQuotation = (
  trip: TravelInsuranceQuoteRequest,
  member: BeneficiaryDetails,
): Promise<TravelInsuranceQuote> => {
  const read = (body: string) => {
    const quote = TravelInsuranceQuote.fromJson(body);
    if (!quote.reference) throw new Refusal(reasonIn(quote.Response));
    return quote;
  };
  return askInsurer('init', read, trip, member);
};

/**
 * Books the quoted cover, with the member as policy holder. A reply without policy numbers is a refusal if it has a
 * reason; otherwise the result is unknown.
 */
export const confirmTravelInsuranceRequest = (
  request: TravelInsuranceConfirmationRequest,
  member: BeneficiaryDetails,
): Promise<TravelInsuranceConfirmation> => {
  const read = (body: string) => {
    const policy = TravelInsuranceConfirmation.fromJson(body);
    if (policy.policyId && policy.ActualPolicyNo) return policy;
    const reason = reasonIn(policy.ReturnMessage);
    throw reason ? new Refusal(reason) : new CallFailure('unreadable');
  };
  return askInsurer('confirm', read, { ...request, ...policyHolder(member) }, member);
};
