import { createElement } from 'react';
import { homeShown, signedIn } from '../core/appEvents';
import { type Injected, injected } from '../core/injected';
import { setLocation } from '../core/location';
import { Nav } from '../core/Nav';
import { reminderSources, reminders } from '../core/reminders';
import { loadedOnTap } from '../core/tapOnItsWay';
import { configuration, isMember, Variables } from '../core/Variables';
import { UserSetupService } from '../features/health-record';
import { type StorySource, storySources } from '../features/health-story/sources';
import { loadFamily, MedicalAidBloc } from '../features/member';
import { signInAgain } from '../features/sign-in';
import { openSupport } from '../features/support/openSupport';
import { recordChecks } from '../forms/flow/recordChecks';
import { preload } from '../kit/Load';

const loadLogout = () => import('../features/accounts/confirmLogout');

/** Functions of features that lower layers call. They are injected here, since lower layers can't import features. */
const provided: Injected = {
  loadRoutes: async () => (await import('./routes')).routes,
  openSupport,
  openWebPage: loadedOnTap(async () => (await import('../kit/web/WebViewPage')).WebViewPage.nav),
  openFeed: loadedOnTap(async () => (await import('../features/feed/openFeedPage')).openFeedPage),
  confirmLogout: loadedOnTap(async () => (await loadLogout()).confirmLogout),
  signInAgain,
  openMembershipCard: loadedOnTap(
    async () => (await import('../features/member/openMembershipCard')).openMembershipCard,
  ),
  startVideoCall: loadedOnTap(
    async () => (await import('../features/providers/virtual-care/VirtualCareCallWidget')).VirtualCareCallWidget.start,
  ),
  confirmTransition: async (url, title) => {
    const code = await Nav.prepare(() => import('../features/partners/ThirdPartyNavWidget'));
    return (
      code !== null && (await Nav.push('/partner', createElement(code.ThirdPartyNavWidget, { url, title }))) !== null
    );
  },
  explainAlarms: async () => (await import('../features/notifications/explainAlarms')).explainAlarms(),
  identifyPerson: async () => (await import('../features/accounts')).identifyPerson(),
  isDPM: () => MedicalAidBloc.isDPM,
  finishHealthQuestionnaire: () => UserSetupService.updateUserSetup({ doneQuestionnaireStatus: true }),
};

/** Runs after each sign-in. The imports are lazy, so that signed-out pages load without this code. */
function joinSignIn(): void {
  signedIn.add('zazazuz', async () => (await import('../clients/virtual-care/Zazazuz')).Zazazuz.init());
  signedIn.add('kelo_auth_integrations', async () => {
    const { KeloAuthIntegrations } = await import('../clients/questionnaires/KeloAuthIntegrations');
    // `init` logs its own failures.
    if (configuration().authUrl && !KeloAuthIntegrations.token) await KeloAuthIntegrations.init().catch(() => {});
  });
  // The request at the start may have failed.
  signedIn.add('set_location', async () => Variables.locationEstimate ?? setLocation());
  signedIn.add('plan_reminders', () => reminders.planAll());
  signedIn.add('tapped_reminder', () => reminders.openTapped());
  signedIn.add('emergency_numbers', async () =>
    (await import('../features/family/emergency/emergencyNumbers')).loadNumbers(),
  );
  signedIn.add('identify_person', async () => {
    await injected.identifyPerson();
    // The health-data platform needs the id that `identifyPerson` sets.
    await (await import('../features/health-score')).sendHealthData();
  });
  // Loaded early, so that signing out works offline.
  signedIn.add('logout', loadLogout);
  // Most pages of the medical aid start with the family.
  signedIn.add('family', async () => {
    if (isMember()) await preload(loadFamily);
  });
  signedIn.add('get_benefits_classification', async () => {
    if (isMember()) await (await import('../features/medical-aid/loadClassification')).loadClassification();
  });
  signedIn.add('get_specialties', async () =>
    (await import('../features/providers/loadSpecialties')).loadSpecialties(),
  );
  signedIn.add('savings_wallet', async () => {
    if (configuration().isVaultEnabled) await (await import('../features/wallet')).PurselyBloc.refresh();
  });
}

/** Runs one after the other when the home opens. */
function joinHome(): void {
  homeShown.add('pending_requests', async () => (await import('../forms/flow/announceOutcomes')).announceOutcomes());
  homeShown.add('medicine_reminders', async () => (await import('../features/medication')).checkReminders());
  homeShown.add('quorvel_get_messages', async () =>
    (await import('../features/support/SupportChat')).SupportChat.instance.getMessages(),
  );
  homeShown.add('last_conversation', async () =>
    (await import('../features/support/checkLastConversation')).checkLastConversation(),
  );
  homeShown.add('bookings', async () =>
    (await import('../features/providers/bookings/checkReminders')).checkReminders(),
  );
  homeShown.add('repeat_refusals', async () => (await import('../features/consents')).repeatRefusals());
}

/** Checks whether a request of an earlier run arrived. */
function joinRecordChecks(): void {
  recordChecks.set('transfer', async () => (await import('../features/wallet')).PurselyBloc.vaultCheck);
  recordChecks.set(
    'email address',
    async () => (await import('../features/credentials/DorvEmailResetPage')).emailCheck,
  );
  recordChecks.set('new dependant', async () => (await import('../features/dependants/changeFamily')).joining);
}

/** Sources of local reminders, by the page that a tap opens. */
function joinReminders(): void {
  reminderSources.set('/reminder-page', async () =>
    (await import('../features/medication')).MedicationManagerBloc.medicineAlarms(),
  );
  reminderSources.set('/bookings', async () =>
    (await import('../features/providers/bookings/savedBookings')).bookingAlarms(),
  );
}

/** Somebody without a membership has no such stories. That is no failure. */
const ofMembers = (load: () => Promise<StorySource>) => async (): Promise<StorySource> =>
  isMember() ? load() : async () => [];

/** Sources of the timeline, in the order in which they load. */
function joinStories(): void {
  storySources.set(
    'claims',
    ofMembers(async () => (await import('../features/claims/stories')).claimStories),
  );
  storySources.set(
    'authorisations',
    ofMembers(async () => (await import('../features/authorisations/stories')).authorisationStories),
  );
  const notifications = async () => (await import('../features/notifications/stories')).notificationStories;
  const virtualCare = () => import('../features/providers/virtual-care/stories');
  storySources.set('consultations', async () => (await virtualCare()).consultationStories);
  storySources.set('notifications', notifications);
  storySources.set(
    'questionnaires',
    async () => (await import('../features/questionnaires/stories')).questionnaireStories,
  );
  storySources.set('vivra', notifications);
  storySources.set('health record', async () => (await virtualCare()).healthRecordStories);
}

export function wire(): void {
  Object.assign(injected, provided);
  joinSignIn();
  joinHome();
  joinStories();
  joinReminders();
  joinRecordChecks();
}
