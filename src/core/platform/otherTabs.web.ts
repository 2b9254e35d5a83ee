import { changeState } from '../AppStatus';
import { notifyMemberChange } from '../session';
import { Variables } from '../Variables';
import { alarms } from './alarms';
import type { OtherTabs } from './otherTabs';
import { reloadPage } from './reloadPage.web';

const channel = new BroadcastChannel('member');
let isOver = false;

channel.onmessage = () => {
  // Reminders of a member who has signed out must not ring for the next one.
  if (!Variables.primaryUser) return void alarms.clear();
  // Loading the page anew takes a while, in which this tab would go on storing her data among the next member's.
  isOver = true;
  notifyMemberChange();
  changeState('isLoggedOut');
  reloadPage();
};

export const otherTabs: OtherTabs = {
  signOut: () => {
    // Else it would sign out the member who has just signed in there.
    if (!isOver) channel.postMessage('changes');
  },
};
