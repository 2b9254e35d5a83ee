import { CallFailure, isNo } from './http';

const LONGEST = 200;
/** Markup, data, and the traces of programs. */
const talkOfServers = /^(null$|")|[\r\n<>{}[\]]|\w(Exception|Error)\b|\bat \S+:\d/;

/** Words that a back end has for the member: one short line of plain text. Null for what servers say to each other. */
export function plainWords(words: unknown): string | null {
  const text = typeof words === 'string' || typeof words === 'number' ? String(words).trim() : '';
  return text === '' || text.length > LONGEST || talkOfServers.test(text) ? null : text;
}

/** A back end says no, and mostly why in words for the member. */
export class Refusal extends CallFailure {
  readonly reason: string | null;

  constructor(words: unknown = null, options?: ErrorOptions) {
    super('refused', options);
    this.reason = plainWords(words);
  }
}

/** Whether a back end said no. One that broke over the request did not, nor one that sent something unreadable. */
export const isRefused = (failure: unknown): failure is CallFailure =>
  failure instanceof CallFailure &&
  (failure.outcome === 'refused' || failure.outcome === 'signed out') &&
  (failure.cause === undefined || isNo(Number(failure.cause)));
