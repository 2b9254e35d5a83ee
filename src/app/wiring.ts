import { createElement } from 'react';
import { Nav } from '../core/Nav';
import {
  confirmLogout,
  confirmTransition,
  currentBeneficiary,
  finishHealthQuestionnaire,
  isDPM,
  openFeed,
  openMembershipCard,
  openSupport,
  openWebPage,
  startVideoCall,
} from '../core/slots';
import { UserSetupService } from '../features/health-record';
import { MedicalAidBloc } from '../features/medical-aid';
import { PageToCome } from './PageToCome';
import { routes } from './routes';

/** What the lower layers need of the features, all in this one place. */
export function wire(): void {
  Nav.routes = routes;
  openSupport.fill(() => void Nav.push('/medical-aid-support'));
  openWebPage.fill(
    (title, url) => void import('../kit/web/WebViewPage').then(({ WebViewPage }) => WebViewPage.nav(title, url)),
  );
  openFeed.fill((path, data) => void import('../features/feed').then(({ openFeedPage }) => openFeedPage(path, data)));
  confirmLogout.fill(() => void import('../features/accounts/confirmLogout').then((logout) => logout.confirmLogout()));
  openMembershipCard.fill(
    () => void import('../features/medical-aid/openMembershipCard').then((card) => card.openMembershipCard()),
  );
  startVideoCall.fill(() => void Nav.push('/virtual-care'));
  confirmTransition.fill(
    async (_, title) => (await Nav.push('/partner', createElement(PageToCome, { title: title || 'Partner' }))) !== null,
  );
  currentBeneficiary.fill(() => MedicalAidBloc.beneficiaryNumber);
  isDPM.fill(() => MedicalAidBloc.instance.isDPM);
  finishHealthQuestionnaire.fill(() => UserSetupService.updateUserSetup({ doneQuestionnaireStatus: true }));
}
