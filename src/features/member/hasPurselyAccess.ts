import { Variables } from '../../core/Variables';
import { MedicalAidBloc } from './MedicalAidBloc';

/** Only some plans include the savings wallet. If the sign-in did not return the plan, the cover has it. */
export function hasPurselyAccess(): boolean {
  const plan = Variables.primaryUser?.planName || MedicalAidBloc.currentCoverage?.resource?.grouping?.planDisplay;
  return plan?.toLowerCase().includes('flexi') ?? false;
}
