import { Platform } from 'react-native';
import { environment } from '../../core/platform/environment';

/** Where an address without a host lies: beside the app's own page, on a phone beside the back end. */
const base = (): string => (Platform.OS === 'web' ? window.location.origin : environment.baseUrl);

/** The whole address of a web page; null when it is missing or none that a web view may open. */
export function webAddress(address: string | null | undefined): string | null {
  if (!address || !/^(https?:\/\/|\/)/i.test(address)) return null;
  try {
    return new URL(address, base()).href;
  } catch {
    return null;
  }
}
