import { openFileExplorer } from '../core/files/openFileExplorer';
import { LogUtils } from '../core/log/LogUtils';
import type { FileDetails } from '../core/models/FileDetails';
import { AlertPage } from '../kit/prompts/AlertPage';

/** As `openFileExplorer`; a file that cannot be read is told, as nothing is left out in silence. */
export async function chooseFile(): Promise<FileDetails | null> {
  try {
    return await openFileExplorer();
  } catch (error) {
    void LogUtils.log('choose_file', error);
    await AlertPage.showFailure('File not read', 'Please choose it again, or another one.');
    return null;
  }
}
