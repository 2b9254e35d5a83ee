import { orNull } from '../../core/log/orNull';
import { TempData } from '../../core/stores/TempData';

export type WrapperScreenState = 'onboarding' | 'setup' | 'homeScreen';

/** The first outlives a change of member, the second goes with her. */
type Mark = 'onboardingSeen' | 'initialSetupSeen';

/** Whoever cannot be remembered sees it again. */
const isSeen = async (mark: Mark): Promise<boolean> => (await orNull('phr_mark', () => TempData.get(mark))) !== null;

export async function remember(mark: Mark): Promise<void> {
  await orNull('phr_mark', () => TempData.save(mark, 'true'));
}

/** Which screen of the record comes first. */
export async function getSharedPreferences(): Promise<WrapperScreenState> {
  if (await isSeen('initialSetupSeen')) return 'homeScreen';
  return (await isSeen('onboardingSeen')) ? 'setup' : 'onboarding';
}
