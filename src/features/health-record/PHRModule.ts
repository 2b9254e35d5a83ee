import { debug } from '../../core/log/debug';
import { Nav } from '../../core/Nav';
import { UserSetupService } from './UserSetupService';

/** What the health record asks of the app around it. */
export const PHRModule = {
  /** Ends when the member comes back. */
  connectWearableDeviceFunction(): Promise<unknown> {
    UserSetupService.updateUserSetup({ linkedWearableStatus: true });
    return Nav.push('/link-wearable');
  },

  completeQuestionnaire(): void {
    debug('PHRWidget', 'Questionnaire completed');
    void Nav.push('/questionnaire-page-v2?questionnaireId=lifestylequestionbot&&fromPHROnboarding=true');
  },
};
