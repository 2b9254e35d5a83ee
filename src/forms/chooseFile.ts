import { openFileExplorer } from '../core/files/openFileExplorer';
import { LogUtils } from '../core/log/LogUtils';
import type { FileDetails } from '../core/models/FileDetails';
import { AlertPage } from '../kit/prompts/AlertPage';

/** Like `openFileExplorer`, but tells the member if the file can't be read. */
export async function chooseFile(): Promise<FileDetails | null> {
  try {
    return await openFileExplorer();
  } catch (error) {
    void LogUtils.log('choose_file', error);
    await AlertPage.showFailure('File not read', 'Please choose it again, or another one.');
    return null;
  }
}
