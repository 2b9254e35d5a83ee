import { CallFailure } from '../../../core/http/http';

interface Code {
  code: string | null;
  description: string | null;
}

/** "K35.8 - Acute appendicitis" */
export const spellCode = ({ code, description }: Code): string => `${code} - ${description}`;

/** A record without a code is none. */
export async function known<C extends Code>(answer: Promise<C>): Promise<C> {
  const found = await answer;
  if (!found.code) throw new CallFailure('not found');
  return found;
}

export const INVALID_CODE = 'The code you entered is not valid, please try again or speak to your healthcare provider.';
