import { debug } from '../../core/log/debug';
import { Nav } from '../../core/Nav';
import { UserSetupService } from './UserSetupService';

/** What the health record asks of the app around it. */
export const PHRModule = {
  connectWearableDeviceFunction(): void {
    UserSetupService.updateUserSetup({ linkedWearableStatus: true });
    void Nav.push('/link-wearable');
  },

  completeQuestionnaire(): void {
    debug('PHRWidget', 'Questionnaire completed');
    void Nav.push('/questionnaire-page-v2?questionnaireId=lifestylequestionbot&&fromPHROnboarding=true');
  },
};
