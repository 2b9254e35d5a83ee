import type { Result } from '../../core/models/Result';
import type { PickedFile } from '../wizard/PickedFile';
import type { Outcome } from './Outcome';
import { type Once, Underway, underway } from './underway';

const quoted = (documents: readonly PickedFile[]): string => documents.map(({ name }) => `"${name}"`).join(', ');

/** What is to be said of a request that is cut off now; null where nothing is amiss. */
function newsOf(what: string, doubtful: readonly PickedFile[], unsent: readonly PickedFile[]): string | null {
  const facts = [
    doubtful.length > 0 && `we cannot say yet whether this has arrived: ${quoted(doubtful)}`,
    unsent.length > 0 && `this has not been sent: ${quoted(unsent)}`,
  ].filter(Boolean);
  return facts.length > 0 ? `Of your ${what}, ${facts.join('; ')}.` : null;
}

/**
 * Sends the documents of a request that go out one by one, until one of them is refused. One of which nobody knows holds up
 * no other. Those that have arrived are remembered until all have: sent again, only what is left goes out, unless something
 * else is to go with it. Whoever signs out meanwhile is told at her next home how far it has come.
 */
export async function sendEach(
  { about, what, page }: Once,
  documents: readonly PickedFile[],
  words: object,
  send: (document: PickedFile) => Promise<Result>,
): Promise<Outcome> {
  if (documents.length === 0) throw new Error('No document to send');
  const kind = `part of ${about}`;
  const entry = { about: kind, what, page, sentAt: Date.now() };
  const idOf = ({ name, bytes }: PickedFile) => JSON.stringify([kind, name, bytes.length, words]);
  const parts = new Set((await underway.about(kind)).map(({ id }) => id));
  const left = documents.filter((document) => !parts.has(idOf(document)));
  const rest = new Underway({ ...entry, id: kind });
  const doubtful: PickedFile[] = [];
  let failure: Result | null = null;
  for (const [index, document] of left.entries()) {
    rest.news = newsOf(what, doubtful, left.slice(index + 1));
    if (rest.news) await underway.keep(rest);
    else if (index > 0) await underway.forget(rest);
    const result = await send(document);
    if (result.success) {
      parts.add(idOf(document));
      if (documents.length > 1) await underway.keep(new Underway({ ...entry, id: idOf(document), isTold: true }));
      continue;
    }
    if (!failure || result.isUnknown) failure = result;
    if (!result.isUnknown) break;
    doubtful.push(document);
  }
  if (!failure) {
    for (const id of parts) void underway.forget({ id });
    return { success: true, message: null };
  }
  // The page says the rest.
  if (rest.news) void underway.tell(rest, rest.news);
  return { ...failure, arrived: quoted(documents.filter((document) => parts.has(idOf(document)))) };
}
