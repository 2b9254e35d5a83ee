import { logData } from '../../core/log/usageLog';
import { Nav } from '../../core/Nav';
import { files, type LocalFile } from '../../core/platform/files';
import { bytesToBase64 } from '../../core/utils';
import { getString } from '../../core/Variables';
import { RequestKind } from '../../forms/flow/RequestKind';
import { useSubmit } from '../../forms/flow/useSubmit';
import { getCroppedImage } from '../../forms/pictures/getCroppedImage';
import { ImageViewPage } from '../../kit/documents/ImageViewPage';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { updateUserProfilePicture } from '../accounts';

const CHANGE = 0;
const REMOVE = 1;

/** Without a file the picture is removed. */
const newPicture = new RequestKind('profile picture', async ({ file }: { file: LocalFile | null }, request) => {
  // Cropped pictures are always JPEGs.
  const picture = file && { base64: bytesToBase64(await files.read(file)), mimeType: 'image/jpeg' };
  return updateUserProfilePicture(picture, request);
});

export const usePictureSubmit = () =>
  useSubmit(newPicture, {
    refusal: 'Your picture was not changed',
    text: getString().saving,
    accepted: 'Your profile picture has changed.',
  });

/** Stays open until the picture is accepted. Otherwise she would have to choose and crop it again. */
function PreviewPage({ file }: { file: LocalFile }) {
  const { profilePicture, saveProfilePicture } = getString();
  const { task, send } = usePictureSubmit();
  const save = async () => (await send({ file })) !== null;
  return (
    <LoadingPage task={task}>
      <ImageViewPage file={file} title={profilePicture} buttonTitle={saveProfilePicture} callback={save} />
    </LoadingPage>
  );
}

/** Lets the member change or remove her profile picture. */
export async function changeProfilePicture(send: ReturnType<typeof usePictureSubmit>['send']): Promise<void> {
  const ways = ['Change picture', 'Remove picture', 'Cancel'];
  const choice = await AlertPage.show(getString().changePicture, 'Select an option below', ways);
  if (choice === REMOVE) await send({ file: null });
  if (choice !== CHANGE) return;
  const file = await getCroppedImage();
  if (!file) return;
  void logData('/profile', 'profile picture');
  void Nav.push('/profile-picture', <PreviewPage file={file} />);
}
