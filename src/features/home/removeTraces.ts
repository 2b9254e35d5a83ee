import { LogUtils } from '../../core/log/LogUtils';
import { cloud } from '../../core/platform/cloud';
import { files } from '../../core/platform/files';
import { otherTabs } from '../../core/platform/otherTabs';
import { traces } from '../../core/platform/traces';

/** Removes files and website data, which stay behind if the app is closed without a sign-out. */
export function removeRemains(): void {
  // Picked, created and shared documents are plain files on the phone.
  files.clear();
  traces?.clear().catch((error) => LogUtils.log('remove_traces', error));
}

/** Removes what a member leaves outside the app's memory and stores. `docs/traces.md` lists all places. */
export function removeTraces(): void {
  removeRemains();
  cloud.setDefaultEventParameters({ user_id: null });
  otherTabs.signOut();
}
