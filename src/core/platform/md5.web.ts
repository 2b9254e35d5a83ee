import { md5 as hash } from 'js-md5';

/** Browsers have no MD5 of their own. */
export const md5 = async (text: string): Promise<string> => hash(text);
