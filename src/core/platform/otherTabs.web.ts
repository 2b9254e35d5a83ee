import { Variables } from '../Variables';
import { alarms } from './alarms';
import type { OtherTabs } from './otherTabs';
import { reloadPage } from './reloadPage.web';

const channel = new BroadcastChannel('member');

channel.onmessage = () => {
  if (Variables.primaryUser) reloadPage();
  // Reminders of a member who has signed out must not ring for the next one.
  else void alarms.clear();
};

export const otherTabs: OtherTabs = { signOut: () => channel.postMessage('changes') };
