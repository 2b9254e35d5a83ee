/**
 * The form in which a number reaches its phone from everywhere: "012 000 1000" as "+27120001000". The practices are in
 * South Africa, so a number without a country's code is one of there. Null for anything else, such as "10177" or two
 * numbers in one.
 */
export function toE164(number: string): string | null {
  // "(0)" only stands for calls at home.
  const plain = number.replace(/\(0\)|[\s().-]/g, '').replace(/^00/, '+');
  const [, atHome] = /^(?:\+?27)?0?([1-9]\d{8})$/.exec(plain) ?? [];
  if (atHome) return `+27${atHome}`;
  return /^\+(?!27)[1-9]\d{6,14}$/.test(plain) ? plain : null;
}
