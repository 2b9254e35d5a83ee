import { own } from '../../core/records';
import { Variables } from '../../core/Variables';

/** The page's key in the edition's consents, which may lack the "/". Null when the page needs none. */
export function consentKey(page: string): string | null {
  const consents = Variables.config?.moduleConsents ?? {};
  return [page.replaceAll('/', ''), page].find((key) => Object.hasOwn(consents, key)) ?? null;
}

export function asksFor(consent: string, page: string): boolean {
  const key = consentKey(page);
  return key !== null && String(own(Variables.config?.moduleConsents ?? {}, key)).includes(consent);
}
