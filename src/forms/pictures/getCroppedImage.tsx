import { isAndroid } from '../../core/getOS';
import { Nav } from '../../core/Nav';
import { Permissions } from '../../core/native/Permissions';
import type { LocalFile } from '../../core/platform/files';
import { type PictureSource, pickers } from '../../core/platform/pickers';
import { sameMember } from '../../core/session';
import { CropPage } from './CropPage';

interface Options {
  /** The frame: a circle, unless a rectangle is wanted. */
  circleShape?: boolean;
  imageSource?: PictureSource;
}

/** A picture of the member's choice, cut to the part that they want to show. Null when they change their mind. */
export async function getCroppedImage({
  circleShape = true,
  imageSource = 'gallery',
}: Options = {}): Promise<LocalFile | null> {
  if (isAndroid && !(await Permissions.requestWritePermission())) return null;
  const isSameMember = sameMember();
  const picked = await pickers.picture(imageSource);
  // Whoever looked for one longer than a session lasts has been signed out.
  if (!picked || !isSameMember()) return null;
  return Nav.push<LocalFile>('/crop-image', <CropPage file={picked} isCircle={circleShape} />);
}
