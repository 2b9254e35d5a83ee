import { onMemberChange } from '../core/session';
import { PickedFile } from './blocks/PickedFile';
import { fingerprint } from './flow/fingerprint';

/** The answers of requests that were not sent, by subject. */
const drafts = new Map<string, object>();
onMemberChange(() => drafts.clear());

const isDocument = (value: unknown): boolean => [value].flat().some((part) => part instanceof PickedFile);

const isFilledIn = (value: unknown): boolean =>
  typeof value === 'object' && value !== null ? Object.values(value).some(isFilledIn) : Boolean(value);

export const savedDraft = <T extends object>(about: string): T | null => (drafts.get(about) as T | undefined) ?? null;

/** Documents are not kept in memory. Without any answer there is no draft. */
export function saveDraft(about: string, answers: object): void {
  const texts = Object.entries(answers).filter(([, value]) => !isDocument(value));
  if (texts.some(([, value]) => isFilledIn(value))) drafts.set(about, Object.fromEntries(texts));
  else drafts.delete(about);
}

/** Accepted answers are no draft any more, even if the member had left their pages. Newer ones stay. */
export function forgetDraft(about: string, sent: object): void {
  const kept = Object.entries(drafts.get(about) ?? {});
  const accepted = new Map<string, unknown>(Object.entries(sent));
  if (kept.every(([key, value]) => fingerprint(accepted.get(key)) === fingerprint(value))) drafts.delete(about);
}
