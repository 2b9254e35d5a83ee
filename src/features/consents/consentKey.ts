import { own } from '../../core/records';
import { Variables } from '../../core/Variables';

/** Under which the edition has the consents of a page: it names pages with or without their "/". Null where it has none. */
export function consentKey(page: string): string | null {
  const consents = Variables.config?.moduleConsents ?? {};
  return [page.replaceAll('/', ''), page].find((key) => Object.hasOwn(consents, key)) ?? null;
}

/** Whether a page asks for a consent. */
export function asksFor(consent: string, page: string): boolean {
  const key = consentKey(page);
  return key !== null && String(own(Variables.config?.moduleConsents ?? {}, key)).includes(consent);
}
