import { LogUtils } from '../core/log/LogUtils';
import { loadFonts } from '../core/platform/fonts';
import { start } from '../features/home';
import { fonts } from '../kit/theme/fonts';
import { loadConfiguration } from './loadConfiguration';

/** Loads the configuration and the fonts. Returns whether the app can be shown; missing fonts don't stop it. */
export async function load(): Promise<boolean> {
  const lettering = loadFonts(fonts).catch((error) => LogUtils.log('fonts', error));
  try {
    await Promise.all([loadConfiguration().then(start), lettering]);
    return true;
  } catch (error) {
    void LogUtils.log('config', error);
    return false;
  }
}
