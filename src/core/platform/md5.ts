import { CryptoDigestAlgorithm, digestStringAsync } from 'expo-crypto';

/** The MD5 digest of a text, in small hexadecimal digits. It proves that a file came whole, and protects nothing. */
export const md5 = (text: string): Promise<string> => digestStringAsync(CryptoDigestAlgorithm.MD5, text);
