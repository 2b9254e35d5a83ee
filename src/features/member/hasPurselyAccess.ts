import { Variables } from '../../core/Variables';
import { MedicalAidBloc } from './MedicalAidBloc';

/** Only some plans bring the savings wallet. Not every way of signing in tells the plan; the cover does. */
export function hasPurselyAccess(): boolean {
  const plan = Variables.primaryUser?.planName || MedicalAidBloc.currentCoverage?.resource?.grouping?.planDisplay;
  return plan?.toLowerCase().includes('flexi') ?? false;
}
