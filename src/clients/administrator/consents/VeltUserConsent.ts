import { list, moment, plain, record, required, text, type ValueOf } from '../../../core/records';

/** The administrator's words for what became of a consent, and for the answer to a question. */
export const VeltConsentStates = {
  active: 'active',
  /** Given once, and no longer in force. */
  inactive: 'inactive',
  rejected: 'rejected',
  permit: 'permit',
  reject: 'deny',
} as const;

type Status = 'active' | 'inactive' | 'rejected';

const meta = plain({ versionId: text, lastUpdated: moment });
const identifier = plain({ type: plain({ text }), value: text });

const consent = plain({
  resourceType: text,
  meta,
  identifier,
  status: text,
  patient: plain({ display: text }),
  consentingParty: list(plain({ identifier })),
  /** The policy's name. */
  policyRule: text,
  /** Since when the answer stands. */
  period: plain({ start: moment }),
});

export type Consent = NonNullable<ValueOf<typeof consent>>;

/** What one beneficiary has answered to the scheme's policies. */
export class VeltUserConsent extends record({
  resourceType: text,
  meta,
  type: text,
  entry: required(list(plain({ resource: consent }))),
}) {
  /** By policy; of several answers the last one counts. */
  getConsents(status: Status): Map<string, Consent> {
    const consents = this.entry.flatMap(({ resource }) => resource ?? []);
    return new Map(
      consents.filter((consent) => consent.status === status).map((consent) => [consent.policyRule ?? '', consent]),
    );
  }

  /**
   * Whether the member was never asked about a policy: each record is about another one. Whoever has refused is not
   * asked again, and a record that doesn't say what it is about may be her refusal.
   */
  isUnasked(policy: string): boolean {
    return this.entry.every(({ resource }) => resource?.policyRule && resource.policyRule !== policy);
  }

  /** Null while there is no answer. A consent that stands counts for more than one that was taken back or refused. */
  getUserConsent(policy: string): Status | null {
    const statuses: Status[] = ['active', 'inactive', 'rejected'];
    return statuses.find((status) => this.getConsents(status).has(policy)) ?? null;
  }
}
