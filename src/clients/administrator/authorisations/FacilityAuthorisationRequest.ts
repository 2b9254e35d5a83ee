import { localTime } from '../../../core/dates';
import { dependantCode, type MemberNumber, memberNumber } from '../../../core/memberNumber';
import { environment } from '../../../core/platform/environment';
import { day, record, text } from '../../../core/records';
import { onMemberChange } from '../../../core/session';
import { uuid } from '../../../core/utils';

let last = { stay: '', id: '' };
onMemberChange(() => {
  last = { stay: '', id: '' };
});

/** If no answer came and the member sends the same request again, it keeps its id. */
function idOf(request: object): string {
  const stay = JSON.stringify(request);
  if (stay !== last.stay) last = { stay, id: uuid() };
  return last.id;
}

/** A planned hospital stay, as the member entered it. */
export class FacilityAuthorisationRequest extends record({
  facilityName: text,
  /** Procedures and diagnoses, as the member typed them. */
  issue: text,
  providerName: text,
  providerPracticeNumber: text,
  notes: text,
  hospitalisationFromDate: day,
  hospitalisationToDate: day,
  treatmentDate: day,
  memberNumber,
  beneficiaryNumber: dependantCode,
  facilityNumber: text,
  /** The administrator's own number for the facility. */
  facilityUMSId: text,
  providerUMSId: text,
}) {
  /** The request in the administrator's format: a claim for a stay in the future. */
  toClaim(memberNumber: MemberNumber | null) {
    const admission = this.hospitalisationFromDate && `${this.hospitalisationFromDate}T00:00:00.000`;
    return {
      contained: [
        contained('Location', 'facility', this.facilityName, this.facilityNumber, this.facilityUMSId),
        contained('Practitioner', 'provider', this.providerName, this.providerPracticeNumber, this.providerUMSId),
      ],
      created: localTime(),
      facility: { reference: '#facility' },
      hospitalization: { end: null, start: admission },
      id: idOf(this),
      identifier: [
        { type: { text: 'MembershipNumber' }, value: memberNumber },
        { type: { text: 'BeneficiaryNumber' }, value: this.beneficiaryNumber },
      ],
      information: [
        {
          category: coded('related', 'http://hl7.org/fhir/claiminformationcategory'),
          reason: coded(this.issue, `${environment.adminExtensionBase}/preauth#reason`),
          sequence: 1,
          timingDate: admission,
          valueString: this.issue,
        },
      ],
      meta: { lastUpdated: localTime(), versionId: '1' },
      provider: { reference: '#provider' },
      resourceType: 'Claim',
      status: 'active',
      type: coded('institutional', 'http://hl7.org/fhir/ex-claimtype'),
      use: 'proposed',
    };
  }
}

const coded = (code: string | null, system: string) => ({ coding: [{ code, system }] });

const contained = (
  resourceType: string,
  id: string,
  name: string | null,
  practiceNumber: string | null,
  umsId: string | null,
) => ({
  id,
  identifier: [
    { system: `${environment.practitionerRegisterBase}/iregister`, value: practiceNumber },
    { system: `${environment.adminExtensionBase}/ums#id`, value: umsId },
  ],
  name: [{ text: name }],
  resourceType,
});
