import { LogUtils } from '../../core/log/LogUtils';
import { files } from '../../core/platform/files';
import { otherTabs } from '../../core/platform/otherTabs';
import { privacy } from '../../core/platform/privacy';
import { SecureData } from '../../core/stores/SecureData';

/** Removes files and website data, which stay behind if the app is closed without a sign-out. */
export function clearFilesAndWebData(): void {
  // Earlier versions stored the administrator's replies.
  void SecureData.clearData({ key: 'cache' });
  // Picked, created and shared documents are plain files on the phone.
  files.clear();
  privacy?.clear().catch((error) => LogUtils.log('remove_traces', error));
}

/** Removes what a member leaves outside the app's memory and stores. `docs/privacy.md` lists all places. */
export function clearPrivateData(): void {
  clearFilesAndWebData();
  otherTabs.signOut();
}
