import { User } from '../models/User';
import { onMemberChange } from '../session';
import { Variables } from '../Variables';
import { reloadPage } from './reloadPage.web';

jest.mock('./reloadPage.web', () => ({ reloadPage: jest.fn() }));
const channel = { postMessage: jest.fn(), onmessage: () => {} };
Object.assign(globalThis, { BroadcastChannel: jest.fn(() => channel) });

test('a sign-in in another tab ends the session here before the page is loaded anew, and is not sent back', () => {
  const { otherTabs } = require('./otherTabs.web') as typeof import('./otherTabs.web');
  onMemberChange(otherTabs.signOut);
  Variables.primaryUser = new User({ id: 42 });
  channel.onmessage();
  expect(Variables.primaryUser).toBeNull();
  expect(reloadPage).toHaveBeenCalled();
  expect(channel.postMessage).not.toHaveBeenCalled();
});
