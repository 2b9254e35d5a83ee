import { Linking } from 'react-native';
import { getOS } from '../getOS';

export const links = {
  /** Links may come from outside. Only web, phone and e-mail links may open another app. */
  canOpen: (link: string): boolean => /^(https?|tel|mailto):/i.test(link),

  async open(link: string): Promise<void> {
    if (!links.canOpen(link)) throw new Error('No link for another app');
    // Older iPhones don't dial a number with spaces.
    await Linking.openURL(/^tel:/i.test(link) ? link.replace(/\s/g, '') : link);
  },

  /** Opens the app's page in the phone's settings. Browsers have none. */
  openSettings: getOS() ? () => Linking.openSettings() : null,
};
