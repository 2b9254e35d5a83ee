import { isAndroid } from '../../core/getOS';
import { Nav } from '../../core/Nav';
import { Permissions } from '../../core/Permissions';
import type { LocalFile } from '../../core/platform/files';
import { type PictureSource, pickers } from '../../core/platform/pickers';
import { forMember } from '../../core/session';
import { CROPPED, CropPage } from './CropPage';

interface Options {
  /** A circle by default, else a rectangle. */
  circleShape?: boolean;
  imageSource?: PictureSource;
}

/** Lets the member choose a picture and crop it. Null if she cancels. */
export async function getCroppedImage({
  circleShape = true,
  imageSource = 'gallery',
}: Options = {}): Promise<LocalFile | null> {
  if (isAndroid && !(await Permissions.requestWritePermission())) return null;
  // The session may end while the picker is open. Then nothing may follow.
  const picked = await forMember(() => pickers.picture(imageSource));
  return picked && Nav.push(CROPPED, <CropPage file={picked} isCircle={circleShape} />);
}
