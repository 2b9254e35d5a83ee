import appConfig from '#edition/appconfig.json';
import { AppSec } from '../core/config/AppSec';
import { Config } from '../core/config/Config';
import { localTime } from '../core/dates';
import { getOS } from '../core/getOS';
import { type HttpReply, httpGet } from '../core/http/http';
import { LogUtils } from '../core/log/LogUtils';
import { nullOnError } from '../core/log/nullOnError';
import { device } from '../core/platform/device';
import { type KeyMap, own, parseJson } from '../core/records';
import { SecureData } from '../core/stores/SecureData';
import { TempData } from '../core/stores/TempData';
import { uuid } from '../core/utils';
import { Variables } from '../core/Variables';

/** The last download of this process. */
let downloaded: string | null = null;

/** A start signs everybody out. A new installation also clears the data that an earlier one left behind. */
async function clearWhatIsOver(): Promise<void> {
  await SecureData.clearCollection();
  if ((await TempData.get('dateInstalled')) !== null) return;
  await SecureData.clearData();
  await TempData.clear();
  await TempData.save('dateInstalled', localTime());
}

function build(copy: unknown): Config | null {
  try {
    return Config.fromMap(typeof copy === 'string' ? parseJson(copy) : copy);
  } catch (error) {
    // The message holds the key and the reason, never a value.
    void LogUtils.log('config', error);
    return null;
  }
}

/** The last download, else the stored copy; null on the first start. */
async function keptCopy(): Promise<Config | null> {
  for (const copy of [downloaded, await nullOnError('config', () => TempData.get('config'))]) {
    const config = copy === null ? null : build(copy);
    if (config) return config;
  }
  return null;
}

/** The bundled copy. A function, because parsing it takes a while and it is rarely needed. */
const firstCopy = (): Config => Config.fromMap(appConfig);

function isForThisVersion({ version }: { version: KeyMap | null }): boolean {
  const announced = own(version ?? {}, getOS());
  return typeof announced === 'string' && announced.replaceAll('.', '') === Config.configVersion;
}

function askForFreshCopy(): Promise<HttpReply> {
  const { name, build: appBuild } = device.app;
  return httpGet(`${Config.baseApiUrl}/v2/config/${name}/v${Config.configVersion}?build=${appBuild}&os=${getOS()}`);
}

/** Stores the download for the next start. Null, and nothing is stored, when it is no valid configuration. */
async function keep(asked: Promise<HttpReply>): Promise<Config | null> {
  const { status, text } = await asked;
  const config = status === 200 ? build(text) : null;
  if (!config) return null;
  downloaded = text;
  // Not awaited: on a full phone the download still serves this run.
  TempData.save('config', text).catch((error) => LogUtils.log('config', error));
  return config;
}

async function load(): Promise<Config> {
  // Starts the download early: it runs while the stored copies are read.
  const fresh = askForFreshCopy();
  fresh.catch(() => {});
  Variables.appVersion = device.app.version;
  Variables.appBuild = device.app.build;
  // A full phone may refuse this. The app opens all the same.
  await nullOnError('config', clearWhatIsOver);

  const kept = await keptCopy();
  let newer: Config | null = null;
  if (isForThisVersion(kept ?? appConfig)) {
    // The download is for the next start.
    keep(fresh).catch((error) => LogUtils.log('config', error));
  } else {
    void LogUtils.log('config', 'updating config...');
    newer = await keep(fresh);
  }

  const config = newer ?? kept ?? firstCopy();
  Variables.config = config;
  await AppSec.init();
  Variables.sessionId ??= uuid();
  return config;
}

/** Loads the edition's configuration into `Variables.config`. Rejects when there is no copy to use. */
export async function loadConfiguration(): Promise<Config> {
  try {
    return await load();
  } catch (error) {
    Variables.firstConfig ??= firstCopy();
    throw error;
  }
}
