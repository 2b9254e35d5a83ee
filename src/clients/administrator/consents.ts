import { localTime } from '../../core/dates';
import { localDay } from '../../core/days';
import { logData } from '../../core/log/usageLog';
import type { DependantCode } from '../../core/memberNumber';
import type { Result } from '../../core/models/Result';
import { environment } from '../../core/platform/environment';
import { configuration, Variables } from '../../core/Variables';
import { type Policy, VeltConsent } from './consents/VeltConsent';
import { VeltConsentStates, VeltUserConsent } from './consents/VeltUserConsent';
import { administratorAddress, currentCode, lookup, ownNumber } from './requests';
import { write } from './write';

const consentAddress = (...parts: (string | null)[]) => administratorAddress('consents', currentCode(), ...parts);

/** The policies whose names occur in a text. The default is the edition's text. */
export async function getConsents(relevantConsents = configuration().relevantConsents): Promise<Policy[]> {
  const { entry } = await lookup(consentAddress('questions'), (body) => VeltConsent.fromJson(body), {
    event: 'get_consent_questions',
  });
  const policies = entry.flatMap(({ resource }) => resource ?? []);
  return policies.filter(({ name }) => name !== null && relevantConsents.includes(name));
}

/** A beneficiary's answers so far. If she never answered, there may be no record. */
export const getUserConsents = (beneficiaryNumber: DependantCode | null): Promise<VeltUserConsent> =>
  lookup(consentAddress(ownNumber(), 'beneficiaries', beneficiaryNumber), (body) => VeltUserConsent.fromJson(body), {
    event: 'get_user_consents',
    none: new VeltUserConsent({ entry: [] }),
  });

/**
 * The policies named in a text that a beneficiary was never asked about. Fails when her answers can't be read, because
 * she may have refused. Only editions for one scheme have such policies.
 */
export async function getOutstandingRequiredConsents(
  relevantConsents: string | undefined,
  beneficiaryNumber: DependantCode | null,
): Promise<Policy[]> {
  if (!configuration().scheme_locked) return [];
  const [policies, answered] = await Promise.all([getConsents(relevantConsents), getUserConsents(beneficiaryNumber)]);
  return policies.filter(({ name }) => answered.isUnasked(name ?? ''));
}

export interface ConsentAnswer {
  /** The number of the question. */
  sequence: string;
  /** Null for a consent that isn't a yes or no. */
  granted: boolean | null;
}

const typeOf = ({ granted }: ConsentAnswer): string | null =>
  granted === null ? null : granted ? VeltConsentStates.permit : VeltConsentStates.reject;

/** Sends a beneficiary's consent in the name of the signed-in member. */
async function update(beneficiaryNumber: DependantCode | null, policyRule: string, change: object): Promise<Result> {
  const { firstName = null, lastName = null } = Variables.primaryUser ?? {};
  const meta = { versionId: '1', lastUpdated: localTime() };
  const parties = {
    MembershipNumber: ownNumber(),
    BeneficiaryNumber: beneficiaryNumber,
    GrantorNumber: beneficiaryNumber,
    GrantorFirstname: firstName,
    GrantorSurname: lastName,
  };
  const consent = {
    resourceType: 'Consent',
    id: 'urn:uuid:a92b21f2-8ede-4185-b720-ab080910f556',
    meta,
    status: 'proposed',
    patient: { display: firstName },
    consentingParty: Object.entries(parties).map(([text, value]) => ({ identifier: { type: { text }, value } })),
    sourceIdentifier: { system: `${environment.adminExtensionBase}/fhir/v3/consent#system`, value: 'A' },
    policyRule,
    ...change,
  };
  const bundle = { resourceType: 'Bundle', meta, type: 'collection', entry: [{ resource: consent }] };
  const result = await write(consentAddress('update'), bundle, {
    event: 'VeltConsent',
    code: 'either',
    needsStatus200: true,
    mayBeSilent: true,
    withoutReason: 'Could not save consent',
  });
  if (result.status === 'accepted') void logData('VeltConsent', bundle);
  return result;
}

/** Saves a beneficiary's answers to a policy's questions. */
export const saveConsent = (
  beneficiaryNumber: DependantCode | null,
  policyRule: string,
  answers: readonly ConsentAnswer[],
): Promise<Result> => {
  const system = `${environment.adminExtensionBase}/fhir/v3/consent#sequence`;
  return update(beneficiaryNumber, policyRule, {
    period: { start: localDay(new Date()) },
    except: answers.map((answer) => ({ type: typeOf(answer), class: [{ system, code: answer.sequence }] })),
  });
};

/** Withdraws a consent from today on. */
export const revokeVeltConsent = (beneficiaryNumber: DependantCode | null, policyRule: string): Promise<Result> =>
  update(beneficiaryNumber, policyRule, { period: { end: localDay(new Date()) } });
