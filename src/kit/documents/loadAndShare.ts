import { shareFile } from '../../core/files/share';
import type { FileDetails } from '../../core/models/FileDetails';
import { pageInView } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { AlertPage } from '../prompts/AlertPage';
import { untilUserIdle } from '../untilUserIdle';

/**
 * Opens the share sheet with a document once it is loaded. If the member has left the page meanwhile, it asks first: she may
 * have lent somebody the phone.
 */
export async function loadAndShare(load: () => Promise<FileDetails | null>, text?: string): Promise<void> {
  const page = pageInView();
  const file = await load();
  if (!file) return;
  if (pageInView() !== page) {
    await untilUserIdle();
    const { share, cancel } = getString();
    if ((await AlertPage.show('Your document is ready', file.name, [share, cancel])) !== 0) return;
  }
  await shareFile(file, text);
}
