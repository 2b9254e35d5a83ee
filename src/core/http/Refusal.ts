import { CallFailure, isRefusalStatus } from './http';

const LONGEST = 200;
/** Markup, JSON and stack traces. */
const talkOfServers = /^(null$|")|[\r\n<>{}[\]]|\w(Exception|Error)\b|\bat \S+:\d/;

/** A back end's message if the member can read it: one short line of plain text. Null for technical messages. */
export function readableMessage(words: unknown): string | null {
  const text = typeof words === 'string' || typeof words === 'number' ? String(words).trim() : '';
  return text === '' || text.length > LONGEST || talkOfServers.test(text) ? null : text;
}

/** The back end refused the request, usually with a reason for the member. */
export class Refusal extends CallFailure {
  readonly reason: string | null;

  constructor(words: unknown = null, options?: ErrorOptions) {
    super('refused', options);
    this.reason = readableMessage(words);
  }
}

/**
 * Whether the back end clearly refused. After a server error or an unreadable reply the request may have been carried
 * out.
 */
export const isRefused = (failure: unknown): failure is CallFailure =>
  failure instanceof CallFailure &&
  (failure.outcome === 'refused' || failure.outcome === 'signed out') &&
  (failure.cause === undefined || isRefusalStatus(Number(failure.cause)));
