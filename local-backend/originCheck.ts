import type { IncomingHttpHeaders } from 'node:http';

/** Prevents DNS rebinding: a foreign host name that resolves to this server could read every reply. */
const OWN_NAME = /^(localhost|[\d.]+)(:\d+)?$/;

/** Whether a request is addressed to this computer. */
export const isForUs = ({ host = '' }: IncomingHttpHeaders): boolean => OWN_NAME.test(host);

/**
 * Whether a request comes from the app's own pages or from no page at all. Other sites that a developer visits can send
 * requests here too, and so can the embedded pages, whose origin is "null".
 */
export const isFromUs = ({ host, origin }: IncomingHttpHeaders): boolean =>
  origin === undefined || origin === `http://${host}`;
