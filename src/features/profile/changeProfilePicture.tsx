import { logData } from '../../core/log/usageLog';
import type { Result } from '../../core/models/Result';
import { Nav } from '../../core/Nav';
import { files, type LocalFile } from '../../core/platform/files';
import { bytesToBase64 } from '../../core/utils';
import { getString } from '../../core/Variables';
import type { Submission } from '../../forms/flow/Submission';
import { useSubmit } from '../../forms/flow/useSubmit';
import { getCroppedImage } from '../../forms/pictures';
import { ImageViewPage } from '../../kit/documents/ImageViewPage';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { updateUserProfilePicture } from '../accounts';

const CHANGE = 0;
const REMOVE = 1;

async function upload({ file }: { file: LocalFile }, request: Submission): Promise<Result> {
  const base64 = bytesToBase64(await files.read(file));
  // Cropped pictures are always JPEGs.
  return updateUserProfilePicture({ base64, mimeType: 'image/jpeg' }, request);
}

export const usePictureSubmit = () =>
  useSubmit('profile picture', {
    refusal: 'Your picture was not changed',
    text: getString().saving,
    accepted: 'Your profile picture has changed.',
  });

/** Stays open until the picture is accepted. Otherwise she would have to choose and crop it again. */
function PreviewPage({ file }: { file: LocalFile }) {
  const { profilePicture, saveProfilePicture } = getString();
  const { task, send } = usePictureSubmit();
  const save = async () => (await send({ file }, upload)) !== null;
  return (
    <LoadingPage task={task}>
      <ImageViewPage file={file} title={profilePicture} buttonTitle={saveProfilePicture} callback={save} />
    </LoadingPage>
  );
}

/** Lets the member change or remove her profile picture. */
export async function changeProfilePicture(send: ReturnType<typeof useSubmit>['send']): Promise<void> {
  const ways = ['Change picture', 'Remove picture', 'Cancel'];
  const choice = await AlertPage.show(getString().changePicture, 'Select an option below', ways);
  if (choice === REMOVE) await send({}, (_, request) => updateUserProfilePicture(null, request));
  if (choice !== CHANGE) return;
  const file = await getCroppedImage();
  if (!file) return;
  void logData('/profile', 'profile picture');
  void Nav.push('/profile-picture', <PreviewPage file={file} />);
}
