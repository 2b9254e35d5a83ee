import { healthKitLinked, linkHealthKit, openHealthApp } from '../../clients/health-score/healthKit';
import { getOS } from '../../core/getOS';
import { injected } from '../../core/injected';
import { nullOnError } from '../../core/log/nullOnError';
import { Nav } from '../../core/Nav';
import { own } from '../../core/records';
import { configuration, getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import type { Close } from '../../kit/prompts/PromptPage';
import { showError } from '../../kit/prompts/showError';
import { identifyPerson } from '../accounts';
import { LinkUserWearableWidget } from './LinkUserWearableWidget';

/** An app can't withdraw its own permission, so this leads to the phone's health app. */
function manageLink(): void {
  const { ok, cancel } = getString();
  const message = 'Please go to Settings to manage your HealthKit permissions';
  void AlertPage.show('HealthKit Permission', message, [ok, cancel], {
    callback: (index, close) => void (index === 0 ? nullOnError('open_health_app', openHealthApp) : close()),
  });
}

/** Some editions first explain what happens with the data. */
async function agrees(): Promise<boolean> {
  const { content } = configuration();
  const [url, title] = [own(content, 'healthkitTrasitionUrl'), own(content, 'healthkitTrasitionTitle')];
  return !url || !title || injected.confirmTransition(String(url), String(title));
}

async function linkPhone(close: Close): Promise<void> {
  if (await healthKitLinked()) return manageLink();
  if (await agrees()) {
    const tellSuccess = () =>
      AlertPage.show('Linked', 'Your health score now counts your Apple health data', [getString().ok]);
    await identifyPerson().then(linkHealthKit).then(tellSuccess, showError);
  }
  close();
}

/** The choice of a data source. Only iPhones have health data of their own; other phones go straight to devices. */
export function LinkWearablesOptionsWidget() {
  if (getOS() !== 'ios') return <LinkUserWearableWidget />;
  const choices: Record<string, (close: Close) => void> = {
    'Apple health data': linkPhone,
    'Other devices': () => void Nav.push('/link-wearable-other'),
    [getString().cancel]: (close) => close(),
  };
  return (
    <AlertPage
      title="Manage data sources"
      message="Please select one option"
      buttons={Object.keys(choices)}
      callback={(index, close) => Object.values(choices)[index]?.(close)}
    />
  );
}
