import type { IncomingHttpHeaders } from 'node:http';

/** Prevents DNS rebinding: a foreign host name that resolves to this server could read every reply. */
const OWN_NAME = /^(localhost|[\d.]+)(:\d+)?$/;

/** Whether a request is addressed to this computer. */
export const isForUs = ({ host = '' }: IncomingHttpHeaders): boolean => OWN_NAME.test(host);

/**
 * Whether a request comes from a page of this computer or from no page at all. Other sites that a developer visits can
 * send requests here too, and so can the embedded pages, whose origin is "null".
 */
export const isFromUs = ({ origin }: IncomingHttpHeaders): boolean =>
  origin === undefined || /^http:\/\/(localhost|127\.0\.0\.1)(:\d+)?$/.test(origin);
