import type { Beneficiaries } from '../../clients/administrator/membership/Beneficiaries';
import type { BeneficiaryDetails } from '../../clients/administrator/membership/BeneficiaryDetails';
import type { Coverage, Entry as CoverageEntry } from '../../clients/administrator/membership/Coverage';
import { onInvalidate } from '../../core/invalidate';
import type { DependantCode, MemberNumber } from '../../core/memberNumber';
import { identity, onMemberChange } from '../../core/session';
import { Variables } from '../../core/Variables';

class MedicalAid {
  currentBeneficiaryDetails: BeneficiaryDetails | null = null;
  coverage: Coverage | null = null;
  /** Whether she pays her contributions herself, not through her employer. Also false while that is unknown. */
  isDPM = false;
  /** Whether `isDPM` was answered for her own cover. */
  isDPMKnown = false;
  beneficiaries: Beneficiaries | null = null;
  /** By beneficiary number. */
  beneficiaryDetails: ReadonlyMap<string | null, BeneficiaryDetails> | null = null;
  /** Resolves once the cover and `isDPM` are known, or have taken too long. Requests for feeds carry both. */
  whenKnown: Promise<void> = Promise.resolve();

  get memberNumber(): MemberNumber | null {
    return Variables.primaryUser?.memberNumber || null;
  }

  /** The signed-in person's dependant code, by the administrator's name for it. */
  get beneficiaryNumber(): DependantCode | null {
    return identity.dependantCode;
  }

  /** The signed-in person's entry in the family's cover. */
  get currentCoverage(): CoverageEntry | null {
    return this.coverage?.entryOf(this.beneficiaryNumber) ?? null;
  }
}

/**
 * What the app knows at this moment of the signed-in member's medical aid. Null means "not known yet": the functions in
 * who.ts, family.ts and cover.ts ask the back ends and wait.
 */
export const MedicalAidBloc = new MedicalAid();
onMemberChange(() => Object.assign(MedicalAidBloc, new MedicalAid()));
// A change may concern her record, such as a new e-mail address.
onInvalidate(() => {
  MedicalAidBloc.currentBeneficiaryDetails = null;
});
