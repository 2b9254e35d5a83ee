import { Variables } from '../Variables';
import { loadAnew } from './loadAnew.web';
import type { OtherTabs } from './otherTabs';

const channel = new BroadcastChannel('member');

channel.onmessage = () => {
  if (Variables.primaryUser) loadAnew();
};

export const otherTabs: OtherTabs = { signOut: () => channel.postMessage('changes') };
