/**
 * The international form of a phone number: "012 000 1000" becomes "+27120001000". A number without a country code is
 * South African. Null for anything else, such as "10177" or two numbers in one text.
 */
export function toE164(number: string): string | null {
  // "(0)" is for domestic calls only.
  const plain = number.replace(/\(0\)|[\s().-]/g, '').replace(/^00/, '+');
  const [, atHome] = /^(?:\+?27)?0?([1-9]\d{8})$/.exec(plain) ?? [];
  if (atHome) return `+27${atHome}`;
  return /^\+(?!27)[1-9]\d{6,14}$/.test(plain) ? plain : null;
}
