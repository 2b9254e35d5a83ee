import { healthKitLinked, linkHealthKit, openHealthApp } from '../../clients/health-score/healthKit';
import { getOS } from '../../core/getOS';
import { Refusal } from '../../core/http/Refusal';
import { injected } from '../../core/injected';
import { nullOnError } from '../../core/log/nullOnError';
import { Nav } from '../../core/Nav';
import { own } from '../../core/records';
import { configuration, getString } from '../../core/Variables';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { AlertPage } from '../../kit/prompts/AlertPage';
import type { Close } from '../../kit/prompts/PromptPage';
import { showError } from '../../kit/prompts/showError';
import { untilUserIdle } from '../../kit/untilUserIdle';
import { type Task, useTask } from '../../kit/useTask';
import { identifyPerson } from '../accounts';
import { getVivraConsent } from '../wellness';
import { AfterNotice, LinkPage, SAID_NO } from './LinkUserWearableWidget';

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

async function link(): Promise<void> {
  if ((await getVivraConsent()) === 'refused') throw new Refusal(SAID_NO);
  await identifyPerson();
  await linkHealthKit();
}

async function linkPhone(close: Close, { commit }: Task): Promise<void> {
  if (await healthKitLinked()) return manageLink();
  if (await agrees()) {
    try {
      await commit(link);
      await untilUserIdle();
      await AlertPage.show('Linked', 'Your health score now counts your Apple health data', [getString().ok]);
    } catch (error) {
      await untilUserIdle();
      await showError(error);
    }
  }
  close();
}

/** Only iPhones have health data of their own. Other phones go straight to devices. */
export const LinkWearablesOptionsWidget = () => (
  <AfterNotice>{getOS() === 'ios' ? <DataSources /> : <LinkPage />}</AfterNotice>
);

function DataSources() {
  const task = useTask();
  const choices: Record<string, (close: Close) => void> = {
    'Apple health data': (close) => void linkPhone(close, task),
    'Other devices': () => void Nav.push('/link-wearable-other', <LinkPage />),
    [getString().cancel]: (close) => close(),
  };
  return (
    <LoadingPage task={task}>
      <AlertPage
        title="Manage data sources"
        message="Please select one option"
        buttons={Object.keys(choices)}
        callback={(index, close) => Object.values(choices)[index]?.(close)}
      />
    </LoadingPage>
  );
}
