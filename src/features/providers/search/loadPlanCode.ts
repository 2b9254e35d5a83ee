import { nullOnError } from '../../../core/log/nullOnError';
import { getCoverage, MedicalAidBloc } from '../../member';

/** The member's plan decides which providers are in her network. Null if it can't be loaded. */
export async function loadPlanCode(): Promise<string | null> {
  await nullOnError('get_coverage', getCoverage);
  return MedicalAidBloc.currentCoverage?.resource?.grouping?.plan ?? null;
}
