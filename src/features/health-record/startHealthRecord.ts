import { identity } from '../../clients/health-record/requests';
import { debug } from '../../core/log/debug';
import { LogUtils } from '../../core/log/LogUtils';
import { Nav } from '../../core/Nav';
import { PHRModule } from './PHRModule';
import { UserSetupService } from './UserSetupService';

const callbacks = {
  connectWearableDeviceFunction: () => {
    UserSetupService.updateUserSetup({ linkedWearableStatus: true });
    void Nav.push('/link-wearable');
  },
  connectToSupportFunction: () => void Nav.push('/medical-aid-support'),
  completeQuestionnaire: () => {
    debug('PHRWidget', 'Questionnaire completed');
    void Nav.push('/questionnaire-page-v2?questionnaireId=lifestylequestionbot&&fromPHROnboarding=true');
  },
};

/** Starts the record of the signed-in member; null when the app knows too little about them. */
export function startHealthRecord(): PHRModule | null {
  try {
    return PHRModule.start(identity(), callbacks);
  } catch (error) {
    void LogUtils.log('health_record', error);
    return null;
  }
}
