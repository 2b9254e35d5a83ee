import { ImageManipulator, type ImageManipulatorContext, SaveFormat } from 'expo-image-manipulator';
import type { LocalFile } from './files';

export interface PictureFile extends LocalFile {
  readonly width: number;
  readonly height: number;
}

/** A part of a picture, in the picture's own pixels. */
export interface PictureArea {
  readonly left: number;
  readonly top: number;
  readonly width: number;
  readonly height: number;
}

/** In pixels. Photos are larger than any page shows, and are sent over mobile connections. */
const LONGEST_SIDE = 2000;

/** Each change creates a new file. */
async function change({ uri }: LocalFile, edit: (picture: ImageManipulatorContext) => unknown): Promise<PictureFile> {
  const picture = ImageManipulator.manipulate(uri, { maxWidth: LONGEST_SIDE, maxHeight: LONGEST_SIDE });
  try {
    edit(picture);
    const drawn = await picture.renderAsync();
    const { width, height, ...saved } = await drawn.saveAsync({ format: SaveFormat.JPEG, compress: 0.9 });
    drawn.release();
    return { name: 'picture.jpg', uri: saved.uri, width, height };
  } finally {
    picture.release();
  }
}

export const pictures = {
  /** Turns the picture upright, however the camera was held. Fails if the file isn't a picture. */
  open: (file: LocalFile): Promise<PictureFile> => change(file, () => {}),
  turn: (file: LocalFile): Promise<PictureFile> => change(file, (picture) => picture.rotate(90)),
  cut: (file: LocalFile, { left, top, width, height }: PictureArea): Promise<PictureFile> =>
    change(file, (picture) => {
      // Round down: a part that reaches over the edge fails.
      const { floor } = Math;
      picture.crop({ originX: floor(left), originY: floor(top), width: floor(width), height: floor(height) });
    }),
};
