import { debug } from '../../core/log/debug';
import { LogUtils } from '../../core/log/LogUtils';
import { Nav } from '../../core/Nav';
import { environment } from '../../core/platform/environment';
import { slots } from '../../core/slots';
import { configuration, Variables } from '../../core/Variables';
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

/** One text of several; null when one of them is missing. */
const joined = (...texts: (string | null)[]): string | null => (texts.every(Boolean) ? texts.join('') : null);

/** Starts the record of the signed-in member; null when the app knows too little about them. */
export function startHealthRecord(): PHRModule | null {
  const user = Variables.primaryUser;
  const scheme = configuration().scheme;
  const memberNumber = user?.memberNumber ?? null;
  const dependantCode = user?.dependantCode ?? slots.currentBeneficiary();
  const values = {
    baseURL: environment.baseUrl,
    authID: joined(scheme?.toLowerCase() ?? null, memberNumber, dependantCode),
    authToken: user?.keloToken ?? null,
    memberNumber,
    dependantCode,
    schemeCode: scheme?.toUpperCase() ?? null,
    uniquePersonId: user?.uniquePersonId ?? null,
    legalReferenceNumber: user?.idNumber ?? null,
  };
  try {
    return PHRModule.start(values, callbacks);
  } catch (error) {
    void LogUtils.log('health_record', error);
    return null;
  }
}
