import { Linking } from 'react-native';

export const links = {
  /** Links may come from outside; only the kinds that browser, dialler and mail app take leave the app. */
  canOpen: (link: string): boolean => /^(https?|tel|mailto):/i.test(link),

  /** Opens the link in the phone's own app for it. */
  async open(link: string): Promise<void> {
    if (!links.canOpen(link)) throw new Error('No link for another app');
    await Linking.openURL(link);
  },
};
