import { getDocumentAsync } from 'expo-document-picker';
import { launchCameraAsync, launchImageLibraryAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
import { mimeMap, mimeOfName } from '../files/mimeTypes';
import type { LocalFile } from './files';

export type PictureSource = 'camera' | 'gallery';

/** The phone's own file pickers. Choosing nothing isn't an error. */
export interface Pickers {
  /** Files of these MIME types: one, or several. */
  documents(types: readonly string[], options?: { several?: boolean }): Promise<LocalFile[]>;
  /** Null when the member chooses none or doesn't allow the camera. */
  picture(source: PictureSource): Promise<LocalFile | null>;
}

const launch = {
  camera: async () => ((await requestCameraPermissionsAsync()).granted ? launchCameraAsync() : null),
  gallery: () => launchImageLibraryAsync(),
};

/** On Android the name may lack the ending, by which the back ends know the type. */
function withEnding(name: string, mimeType: string | undefined): string {
  const ending = Object.keys(mimeMap).find((each) => mimeMap[each] === mimeType);
  return mimeOfName(name) || !ending ? name : `${name}.${ending}`;
}

export const pickers: Pickers = {
  async documents(types, { several = false } = {}) {
    const { assets } = await getDocumentAsync({ type: [...types], multiple: several });
    return (assets ?? []).map(({ name, uri, mimeType }) => ({ name: withEnding(name, mimeType), uri }));
  },

  async picture(source) {
    const [picked] = (await launch[source]())?.assets ?? [];
    return picked ? { name: picked.fileName ?? 'picture.jpg', uri: picked.uri } : null;
  },
};
