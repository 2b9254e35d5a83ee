import { Linking } from 'react-native';

export const links = {
  /** Links may come from outside; only the kinds that browser, dialler and mail app take leave the app. */
  canOpen: (link: string): boolean => /^(https?|tel|mailto):/i.test(link),

  /** Opens the link in the phone's own app for it. */
  async open(link: string): Promise<void> {
    if (!links.canOpen(link)) throw new Error('No link for another app');
    // An older iPhone dials nothing for "0860 123 456".
    await Linking.openURL(/^tel:/i.test(link) ? link.replace(/\s/g, '') : link);
  },
};
