import type { ReactNode } from 'react';
import { AppSec } from '../../core/config/AppSec';
import { injected } from '../../core/injected';
import { launchOutsideApp } from '../../core/launchOutsideApp';
import { configuration, getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';

const openStore = (): void => {
  void launchOutsideApp({ title: getString().appUpdateTitle }, configuration().rateUrl ?? '');
};

/** Blocks the app if it is outdated, or if the phone is rooted or jailbroken. */
export function WidgetWall({ children }: { children: ReactNode }) {
  const { appUpdateTitle, appUpdateMessage, support } = getString();
  if (AppSec.isOldVersion) {
    return (
      <AlertPage
        title={appUpdateTitle}
        message={appUpdateMessage}
        buttons={configuration().rateUrl ? ['Update'] : []}
        asset="assets/images/info.png"
        callback={openStore}
      />
    );
  }
  if (AppSec.isUnsafeDevice) {
    return (
      <AlertPage
        title="This phone is not secure"
        message="Its own protection has been taken off, and your health information would not be safe. The app does not run on it."
        buttons={[support]}
        success={false}
        callback={injected.openSupport}
      />
    );
  }
  return children;
}
