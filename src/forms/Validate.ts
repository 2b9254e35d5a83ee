import { LogUtils } from '../core/log/LogUtils';
import { isKeyMap, parseJson } from '../core/records';
import { decodeBase64 } from '../core/utils';

const isLetters = (text: string): boolean => /^[a-z]+$/i.test(text);

function isEncodedObject(text: string): boolean {
  try {
    return isKeyMap(parseJson(decodeBase64(text)));
  } catch {
    return false;
  }
}

/** What is wrong with a token. The text of a caught error is not used, as it may quote the token. */
function mistakeInToken(token: string): string | null {
  const parts = token.split('.');
  if (parts.length !== 3) return 'invalid token';
  return isEncodedObject(parts[1] ?? '') ? null : 'invalid payload';
}

/** Rules that pages outside a form use too. Back ends accept only the letters a to z. */
export const Validate = {
  /** "Van der Merwe-O'Brien" */
  isName: (text: string): boolean => isLetters(text.replace(/[-' ]/g, '')),

  /** At least three characters that begin with a letter; dots and underscores do not count. */
  isUsername: (text: string): boolean => text.length >= 3 && /^[a-z][a-z0-9]*$/i.test(text.replace(/[._]/g, '')),

  /** Checks only the form of a sign-in token. The back end checks the signature. */
  isJWT(token: string): boolean {
    const mistake = mistakeInToken(token);
    if (mistake) void LogUtils.log('validate jwt', mistake);
    return mistake === null;
  },
};
