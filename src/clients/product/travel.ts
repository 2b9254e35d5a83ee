import { record, text } from '../../core/records';
import { configuration } from '../../core/Variables';
import type { BeneficiaryDetails } from '../administrator/membership/BeneficiaryDetails';
import { askForMember, productAddress } from './requests';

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
  /** Under which the cover can be booked. */
  reference: text,
  productName: text,
  maxDaysTrip: text,
}) {}

export interface TravelInsuranceConfirmationRequest {
  /** Of the quote. */
  referenceNumber: string | null;
  travellers: readonly { title: string | null; firstName: string | null; lastName: string | null }[];
}

/** The cover is booked when both numbers of the policy are there. */
export class TravelInsuranceConfirmation extends record({
  ReturnMessage: text,
  policyId: text,
  ActualPolicyNo: text,
  memberId: text,
}) {}

/** Who asks, as the administrator knows them. */
const memberFields = (member: BeneficiaryDetails) => ({
  emailAddress: member.getEmail('home') ?? member.getEmail('work'),
  scheme: configuration().scheme,
  dependantCode: member.getBeneficiaryIdentifier('BeneficiaryNumber'),
  memberNumber: member.getBeneficiaryIdentifier('MembershipNumber'),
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

/** Asks what the cover of a trip would be. */
export const requestTravelInsuranceQuotation = (
  trip: TravelInsuranceQuoteRequest,
  member: BeneficiaryDetails,
): Promise<TravelInsuranceQuote> =>
  askForMember(productAddress('v1', 'travel', 'insurance', 'init'), (body) => TravelInsuranceQuote.fromJson(body), {
    question: { ...trip, ...memberFields(member) },
  });

/** Books the cover that was quoted, with the member as the policy's holder. */
export const confirmTravelInsuranceRequest = (
  request: TravelInsuranceConfirmationRequest,
  member: BeneficiaryDetails,
): Promise<TravelInsuranceConfirmation> =>
  askForMember(
    productAddress('v1', 'travel', 'insurance', 'confirm'),
    (body) => TravelInsuranceConfirmation.fromJson(body),
    { question: { ...request, ...policyHolder(member), ...memberFields(member) } },
  );
