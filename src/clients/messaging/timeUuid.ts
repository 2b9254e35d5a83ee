import { uuid } from '../../core/utils';

/** From the first day of the calendar, 15 October 1582, to 1970, in steps of 100 nanoseconds. */
const BEFORE_1970 = 122_192_928_000_000_000n;

/** An identifier made of this moment and of chance in place of a machine's address (RFC 4122, version 1). */
export function timeUuid(): string {
  const time = (BigInt(Date.now()) * 10_000n + BEFORE_1970).toString(16).padStart(15, '0');
  const [, , , clock, node = ''] = uuid().split('-');
  // An odd first byte belongs to no machine.
  return `${time.slice(7)}-${time.slice(3, 7)}-1${time.slice(0, 3)}-${clock}-01${node.slice(2)}`;
}
