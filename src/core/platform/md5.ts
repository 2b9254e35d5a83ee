import { CryptoDigestAlgorithm, digestStringAsync } from 'expo-crypto';

/** The MD5 digest of a text, in lowercase hex. It only checks that a file arrived complete, and is no protection. */
export const md5 = (text: string): Promise<string> => digestStringAsync(CryptoDigestAlgorithm.MD5, text);
