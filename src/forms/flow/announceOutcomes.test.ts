import { waitFor } from '@testing-library/react-native';
import { createElement } from 'react';
import appConfig from '../../../config/editions/kelo/appconfig.json';
import { Constants } from '../../core/Constants';
import { Config } from '../../core/config/Config';
import { Nav, navigation } from '../../core/Nav';
import { notifyMemberChange } from '../../core/session';
import { Variables } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { announceOutcomes } from './announceOutcomes';
import { OWED, PendingRequest, pendingRequests, Reading } from './pendingRequests';
import { recordChecks } from './recordChecks';

const lost = { id: 'transfer', kind: 'transfer', subject: '', what: 'transfer of R 600', status: 'unknown' } as const;
const show = jest.spyOn(AlertPage, 'show');

beforeEach(() => {
  Variables.config = Config.fromMap(appConfig);
  show.mockReset().mockResolvedValue(0);
});

// After a month the change in the record may be another transfer.
test.each([
  [0, 'Your transfer of R 600 has worked'],
  [30, 'We cannot say yet what became of your transfer of R 600'],
])('%d days after a lost answer, when the record shows such a change, the home says: %s', async (days, words) => {
  recordChecks.set('transfer', async () => ({ read: async () => 1200, isMade: () => true }));
  const before = new Reading({ value: 1800 });
  await pendingRequests.save(new PendingRequest({ ...lost, sentAt: Date.now() - days * Constants.day, before }));
  // As after a restart of the app.
  notifyMemberChange();
  await announceOutcomes();
  expect(show.mock.lastCall?.[1]).toContain(words);
});

test('who opens a page before the home has told her is told when she comes back, and once', async () => {
  let routes = [{ params: { id: 'home', name: '/' } }];
  jest.spyOn(navigation, 'isReady').mockReturnValue(true);
  jest.spyOn(navigation, 'getRootState').mockImplementation(() => ({ routes }) as never);
  jest.spyOn(navigation, 'dispatch').mockImplementation((action) => {
    ({ routes } = (action as unknown as { payload: { routes: typeof routes } }).payload);
  });
  await pendingRequests.save(new PendingRequest({ ...lost, kind: OWED, sentAt: Date.now() }));
  notifyMemberChange();
  void Nav.push('/claims', createElement('p'));
  await announceOutcomes();
  // She has left the app and returned to it.
  await announceOutcomes();
  expect(show).not.toHaveBeenCalled();
  Nav.closeDownTo('/');
  await waitFor(() => expect(show).toHaveBeenCalled());
  await pendingRequests.all();
  expect(show).toHaveBeenCalledTimes(1);
});
