import { isAndroid } from '../../core/getOS';
import { Nav } from '../../core/Nav';
import { Permissions } from '../../core/native/Permissions';
import type { LocalFile } from '../../core/platform/files';
import { type PictureSource, pickers } from '../../core/platform/pickers';
import { forMember } from '../../core/session';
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
  // Whoever looks for one longer than a session lasts comes back signed out.
  const picked = await forMember(() => pickers.picture(imageSource));
  return picked && Nav.push<LocalFile>('/crop-image', <CropPage file={picked} isCircle={circleShape} />);
}
