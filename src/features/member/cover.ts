import * as administrator from '../../clients/administrator/membership';
import type { Coverage } from '../../clients/administrator/membership/Coverage';
import { isDPM } from '../../clients/product/membership';
import { PRINCIPAL } from '../../core/memberNumber';
import { environment } from '../../core/platform/environment';
import { shareInFlight } from '../../core/shareInFlight';
import { MedicalAidBloc } from './MedicalAidBloc';

/** The family's cover. Asked once in a run of the app, because a plan seldom changes. */
export async function getCoverage(): Promise<Coverage> {
  MedicalAidBloc.coverage ??= await administrator.getCoverage();
  return MedicalAidBloc.coverage;
}

function paypointIn(coverage: Coverage | null): string | null {
  const system = `${environment.adminExtensionBase}/contributions#org_code`;
  const payors = coverage?.entryOf(PRINCIPAL)?.resource?.payor;
  return payors?.find(({ identifier }) => identifier?.system === system)?.identifier?.value ?? null;
}

const requestIsDPM = shareInFlight(isDPM, String);

/** Updates `MedicalAidBloc.isDPM`. Call it after `getCoverage`. Never rejects: without an answer the value stays. */
export async function loadIsDPM(): Promise<void> {
  const { coverage, isDPMKnown } = MedicalAidBloc;
  if (isDPMKnown) return;
  const keep = (answer: boolean) => Object.assign(MedicalAidBloc, { isDPM: answer, isDPMKnown: coverage !== null });
  await requestIsDPM(paypointIn(coverage)).then(keep, () => {});
}
