import { Platform } from 'react-native';

export const isAndroid = Platform.OS === 'android';
const isIOS = Platform.OS === 'ios';

/** The system's name in the configuration and for the legacy back end; "" in a browser. */
export const getOS = (): 'android' | 'ios' | '' => (isAndroid ? 'android' : isIOS ? 'ios' : '');
