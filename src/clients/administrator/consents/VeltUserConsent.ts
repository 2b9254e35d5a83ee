import { list, moment, plain, record, text, type ValueOf } from '../../../core/records';
import { listOf } from '../elements';

/** The administrator's words for the answer to a question. */
export const VeltConsentStates = { permit: 'permit', reject: 'deny' } as const;

/** An inactive consent was given once, but is no longer valid. */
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
  /** Since when the answer is valid. */
  period: plain({ start: moment }),
});

export type Consent = NonNullable<ValueOf<typeof consent>>;

/** One beneficiary's answers to the scheme's policies. */
export class VeltUserConsent extends record(listOf(plain({ resource: consent }))) {
  /** By policy. If there are several answers, the last one counts. */
  getConsents(status: Status): Map<string, Consent> {
    const consents = this.entry.flatMap(({ resource }) => resource ?? []);
    return new Map(
      consents.filter((consent) => consent.status === status).map((consent) => [consent.policyRule ?? '', consent]),
    );
  }

  /**
   * Whether the member was never asked about a policy, so that no record is about it. A member who has refused isn't
   * asked again, and a record without a policy may be her refusal.
   */
  isUnasked(policy: string): boolean {
    return this.entry.every(({ resource }) => resource?.policyRule && resource.policyRule !== policy);
  }

  /** Null without an answer. A valid consent takes precedence over one that was withdrawn or refused. */
  getUserConsent(policy: string): Status | null {
    const statuses: Status[] = ['active', 'inactive', 'rejected'];
    return statuses.find((status) => this.getConsents(status).has(policy)) ?? null;
  }
}
