import { type FileSource, openFileExplorer } from '../core/files/openFileExplorer';
import { getOS } from '../core/getOS';
import { LogUtils } from '../core/log/LogUtils';
import type { FileDetails } from '../core/models/FileDetails';
import { Permissions } from '../core/Permissions';
import { getString } from '../core/Variables';
import { AlertPage } from '../kit/prompts/AlertPage';

const sources: readonly FileSource[] = ['camera', 'gallery', 'files'];

/** A phone keeps photos apart from files. A browser's own dialog offers both. */
async function askForSource(title: string, message: string): Promise<FileSource | null> {
  if (!getOS()) return 'files';
  const { camera, cancel } = getString();
  const ways = [camera, 'Photos', 'Files', cancel];
  const chosen = await AlertPage.show(title, message, ways, { asset: 'assets/images/upload.png' });
  return sources[chosen ?? sources.length] ?? null;
}

/** Lets the member choose a document or a photo. Tells her if it can't be read. A phone asks for the source in these words. */
export async function chooseFile(
  title = 'Add a document',
  message = 'Select an option below',
): Promise<FileDetails | null> {
  const source = await askForSource(title, message);
  if (!source) return null;
  if (source === 'camera' && (await Permissions.requestCameraPermission()) === false) {
    await AlertPage.showFailure('No photo taken', 'Please allow the camera in the settings of this phone.');
    return null;
  }
  try {
    return await openFileExplorer(source);
  } catch (error) {
    void LogUtils.log('choose_file', error);
    await AlertPage.showFailure('File not read', 'Please choose it again, or another one.');
    return null;
  }
}
