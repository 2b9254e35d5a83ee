import { configuration, Variables } from '../../core/Variables';
import { MedicalAidBloc } from './MedicalAidBloc';

/** Only some editions and plans bring the savings wallet. Not every way of signing in tells the plan; the cover does. */
export function hasPurselyAccess(): boolean {
  const plan = Variables.primaryUser?.planName || MedicalAidBloc.currentCoverage?.resource?.grouping?.planDisplay;
  return configuration().isVaultEnabled === true && (plan?.toLowerCase().includes('flexi') ?? false);
}
