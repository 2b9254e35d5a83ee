import { nullOnError } from '../../core/log/nullOnError';
import { TempData } from '../../core/stores/TempData';

export type WrapperScreenState = 'onboarding' | 'setup' | 'homeScreen';

/** `onboardingSeen` is kept when another member signs in; `initialSetupSeen` is removed. */
type Mark = 'onboardingSeen' | 'initialSetupSeen';

/** If the mark can't be read, the screen is shown again. */
const isSeen = async (mark: Mark): Promise<boolean> =>
  (await nullOnError('phr_mark', () => TempData.get(mark))) !== null;

export async function remember(mark: Mark): Promise<void> {
  await nullOnError('phr_mark', () => TempData.save(mark, 'true'));
}

/** Returns the screen that the record opens with. */
export async function getSharedPreferences(): Promise<WrapperScreenState> {
  if (await isSeen('initialSetupSeen')) return 'homeScreen';
  return (await isSeen('onboardingSeen')) ? 'setup' : 'onboarding';
}
