import appConfig from '../../../config/editions/kelo/appconfig.json';
import { Constants } from '../../core/Constants';
import { Config } from '../../core/config/Config';
import { notifyMemberChange } from '../../core/session';
import { Variables } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { announceOutcomes } from './announceOutcomes';
import { PendingRequest, pendingRequests, Reading } from './pendingRequests';
import { recordChecks } from './recordChecks';

// After a month the change in the record may be another transfer.
test.each([
  [0, 'Your transfer of R 600 has worked'],
  [30, 'We cannot say yet what became of your transfer of R 600'],
])('%d days after a lost answer, when the record shows such a change, the home says: %s', async (days, words) => {
  Variables.config = Config.fromMap(appConfig);
  const show = jest.spyOn(AlertPage, 'show').mockReset().mockResolvedValue(0);
  recordChecks.set('transfer', async () => ({ read: async () => 1200, isMade: () => true }));
  const lost = { id: 'transfer', kind: 'transfer', subject: '', what: 'transfer of R 600', status: 'unknown' } as const;
  const before = new Reading({ value: 1800 });
  await pendingRequests.save(new PendingRequest({ ...lost, sentAt: Date.now() - days * Constants.day, before }));
  // As after a restart of the app.
  notifyMemberChange();
  await announceOutcomes();
  expect(show.mock.lastCall?.[1]).toContain(words);
});
