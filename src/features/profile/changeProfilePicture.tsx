import { logData } from '../../core/log/usageLog';
import type { Result } from '../../core/models/Result';
import { Nav } from '../../core/Nav';
import { files, type LocalFile } from '../../core/platform/files';
import { bytesToBase64 } from '../../core/utils';
import { getString } from '../../core/Variables';
import type { useSubmit } from '../../forms/flow/useSubmit';
import { getCroppedImage } from '../../forms/pictures';
import { ImageViewPage } from '../../kit/documents/ImageViewPage';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { updateUserProfilePicture } from '../accounts';

const CHANGE = 0;
const REMOVE = 1;

async function upload(file: LocalFile): Promise<Result> {
  const base64 = bytesToBase64(await files.read(file));
  // Cropped pictures are always JPEGs.
  return updateUserProfilePicture({ base64, mimeType: 'image/jpeg' });
}

function preview(file: LocalFile, save: () => void): void {
  const { profilePicture, saveProfilePicture } = getString();
  void logData('/profile', 'profile picture');
  void Nav.push(
    '/profile-picture',
    <ImageViewPage file={file} title={profilePicture} buttonTitle={saveProfilePicture} callback={save} />,
  );
}

/** Lets the member change or remove her profile picture. */
export async function changeProfilePicture(send: ReturnType<typeof useSubmit>['send']): Promise<void> {
  const ways = ['Change picture', 'Remove picture', 'Cancel'];
  const choice = await AlertPage.show(getString().changePicture, 'Select an option below', ways);
  if (choice === REMOVE) await send({}, () => updateUserProfilePicture());
  if (choice !== CHANGE) return;
  const file = await getCroppedImage();
  if (file) preview(file, () => void send({ file }, () => upload(file)));
}
