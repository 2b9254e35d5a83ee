import { createElement } from 'react';
import { Nav } from '../core/Nav';
import { type Slots, slots } from '../core/slots';
import { UserSetupService } from '../features/health-record';
import { MedicalAidBloc } from '../features/member';
import { PageToCome } from './PageToCome';
import { routes } from './routes';

const unavailable = () => Promise.reject(new Error('The health-data platform is not connected'));

/** What the lower layers need of the features, all in this one place. */
const filling: Slots = {
  openSupport: () => void Nav.push('/medical-aid-support'),
  openWebPage: (title, url) =>
    void import('../kit/web/WebViewPage').then(({ WebViewPage }) => WebViewPage.nav(title, url)),
  openFeed: (path, data) => void import('../features/feed').then(({ openFeedPage }) => openFeedPage(path, data)),
  confirmLogout: () => void import('../features/accounts/confirmLogout').then((logout) => logout.confirmLogout()),
  openMembershipCard: () =>
    void import('../features/member/openMembershipCard').then((card) => card.openMembershipCard()),
  startVideoCall: () => void Nav.push('/virtual-care'),
  confirmTransition: async (_, title) =>
    (await Nav.push('/partner', createElement(PageToCome, { title: title || 'Partner' }))) !== null,
  currentBeneficiary: () => MedicalAidBloc.beneficiaryNumber,
  isDPM: () => MedicalAidBloc.instance.isDPM,
  finishHealthQuestionnaire: () => UserSetupService.updateUserSetup({ doneQuestionnaireStatus: true }),
  registerHealthProvider: unavailable,
  sendHealthData: unavailable,
};

export function wire(): void {
  Nav.routes = routes;
  Object.assign(slots, filling);
}
