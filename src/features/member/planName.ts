import { Variables } from '../../core/Variables';
import { MedicalAidBloc } from './MedicalAidBloc';

/** The name of the member's plan. If the sign-in did not return it, the cover has it, once it has loaded. */
export const planName = (): string | null | undefined =>
  Variables.primaryUser?.planName || MedicalAidBloc.currentCoverage?.resource?.grouping?.planDisplay;
