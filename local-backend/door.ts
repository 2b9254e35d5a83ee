import type { IncomingHttpHeaders } from 'node:http';

/** A foreign site can have its own name lead here, and would then read every answer. */
const OWN_NAME = /^(localhost|[\d.]+)(:\d+)?$/;

/** Whether a request means this server. */
export const isForUs = ({ host = '' }: IncomingHttpHeaders): boolean => OWN_NAME.test(host);

/**
 * Whether a request comes from a page of the app, or from no page at all. Any site that a developer visits can send some
 * here, and so can the pages beside the app, whose origin is "null".
 */
export const isFromUs = ({ host, origin }: IncomingHttpHeaders): boolean =>
  origin === undefined || origin === `http://${host}`;
