import { shareAsync } from 'expo-sharing';
import { Share } from 'react-native';
import type { LocalFile } from './files';

/** Opens the phone's share sheet. Closing it without a choice isn't an error. */
export interface Sharing {
  text(text: string): Promise<void>;
  file(file: LocalFile, about: { mimeType: string; text?: string }): Promise<void>;
}

export const sharing: Sharing = {
  text: async (message) => void (await Share.share({ message })),
  file: ({ uri }, { mimeType, text }) => shareAsync(uri, { mimeType, dialogTitle: text }),
};
