import { uuid } from '../../core/utils';

/** The time from 15 October 1582, where these identifiers start, to 1970, in steps of 100 nanoseconds. */
const BEFORE_1970 = 122_192_928_000_000_000n;

/** A time-based UUID (RFC 4122, version 1), with random bits instead of a machine's address. */
export function timeUuid(): string {
  const time = (BigInt(Date.now()) * 10_000n + BEFORE_1970).toString(16).padStart(15, '0');
  const [, , , clock, node = ''] = uuid().split('-');
  // An odd first byte marks the address as random.
  return `${time.slice(7)}-${time.slice(3, 7)}-1${time.slice(0, 3)}-${clock}-01${node.slice(2)}`;
}
