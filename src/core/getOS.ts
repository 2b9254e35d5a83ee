import { Platform } from 'react-native';

export const isAndroid = Platform.OS === 'android';
const isIOS = Platform.OS === 'ios';

/** The running system as the configuration and the legacy back end name it; "" in a browser. */
export const getOS = (): 'android' | 'ios' | '' => (isAndroid ? 'android' : isIOS ? 'ios' : '');
