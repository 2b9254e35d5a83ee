import { LogUtils } from '../../core/log/LogUtils';
import { cloud } from '../../core/platform/cloud';
import { files } from '../../core/platform/files';
import { otherTabs } from '../../core/platform/otherTabs';
import { traces } from '../../core/platform/traces';

/** Removes what a member leaves outside the app's memory and stores. `docs/traces.md` lists all places. */
export function removeTraces(): void {
  // Documents that were picked, made or shared lie on the phone as plain files.
  files.clear();
  cloud.setDefaultEventParameters({ user_id: null });
  otherTabs.signOut();
  traces?.clear().catch((error) => LogUtils.log('remove_traces', error));
}
