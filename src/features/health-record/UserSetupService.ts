import { Observer } from '../../core/Observer';
import { onMemberChange } from '../../core/session';

interface UserSetup {
  doneQuestionnaireStatus: boolean;
  linkedWearableStatus: boolean;
}

const untouched: UserSetup = { doneQuestionnaireStatus: false, linkedWearableStatus: false };

/** How far the member has come in setting up the health record. */
export const UserSetupService = {
  userSetup: new Observer(untouched),

  updateUserSetup(progress: Partial<UserSetup>): void {
    UserSetupService.userSetup.setValue({ ...UserSetupService.userSetup.latest, ...progress });
  },
};

onMemberChange(() => UserSetupService.userSetup.setValue(untouched));
