import * as administrator from '../../clients/administrator/membership';
import type { Coverage } from '../../clients/administrator/membership/Coverage';
import { isDPM } from '../../clients/product/membership';
import { environment } from '../../core/platform/environment';
import { onMemberChange } from '../../core/session';
import { shareInFlight } from '../../core/shareInFlight';
import { MedicalAidBloc } from './MedicalAidBloc';

import { PRINCIPAL } from './who';

/**
 * The family's cover. Asked once in a run of the app, because a plan seldom changes. Makes the entry of the beneficiary
 * `id` the current one.
 */
export async function getCoverage({ id = MedicalAidBloc.beneficiaryNumber } = {}): Promise<Coverage> {
  const coverage = MedicalAidBloc.coverage ?? (await administrator.getCoverage(MedicalAidBloc.memberNumber));
  MedicalAidBloc.coverage = coverage;
  MedicalAidBloc.currentCoverage = coverage.entryOf(id);
  return coverage;
}

const requestIsDPM = shareInFlight(() => {
  const system = `${environment.adminExtensionBase}/contributions#org_code`;
  const payors = MedicalAidBloc.coverage?.entryOf(PRINCIPAL)?.resource?.payor;
  return isDPM(payors?.find(({ identifier }) => identifier?.system === system)?.identifier?.value ?? null);
});

/** Whether the answer in `MedicalAidBloc.isDPM` is about her own cover. */
let isDPMKnown = false;
onMemberChange(() => {
  isDPMKnown = false;
});

/** Updates `MedicalAidBloc.isDPM`. Call it after `getCoverage`. Never rejects: without an answer the value stays. */
export async function loadIsDPM(): Promise<void> {
  if (isDPMKnown) return;
  const hasCover = MedicalAidBloc.coverage !== null;
  const keep = (answer: boolean) => {
    MedicalAidBloc.isDPM = answer;
    isDPMKnown = hasCover;
  };
  await requestIsDPM().then(keep, () => {});
}
