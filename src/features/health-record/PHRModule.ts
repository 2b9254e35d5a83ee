import { debug } from '../../core/log/debug';
import { Nav } from '../../core/Nav';
import { UserSetupService } from './UserSetupService';

/** Opens the pages outside the health record that it depends on. */
export const PHRModule = {
  /** Resolves when the member comes back. */
  connectWearableDeviceFunction(): Promise<unknown> {
    UserSetupService.updateUserSetup({ linkedWearableStatus: true });
    return Nav.push('/link-wearable');
  },

  completeQuestionnaire(): void {
    debug('PHRWidget', 'Questionnaire completed');
    void Nav.push('/questionnaire-page-v2?questionnaireId=lifestylequestionbot&&fromPHROnboarding=true');
  },
};
