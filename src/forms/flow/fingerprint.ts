/** So many bytes of a document count. That is all of a short one, and enough of a photo, in which every byte differs. */
const SAMPLE = 50_000;

function sampleOf(bytes: Uint8Array): Uint8Array {
  const step = Math.ceil(bytes.length / SAMPLE);
  return Uint8Array.from({ length: Math.ceil(bytes.length / step) }, (_, place) => bytes[place * step] ?? 0);
}

/** Two different factors together leave no room for chance. */
const sumsOf = (codes: Uint8Array): string =>
  [31, 37]
    .map((factor) => codes.reduce((sum, code) => (sum * factor + code) % 1_000_000_007, codes.length).toString(36))
    .join('-');

const isGiven = (value: unknown): boolean => value !== undefined && value !== null && value !== '';

/** The contents in one fixed order. A document counts by name and content, not by its place on the phone. */
function contentsOf(value: unknown): string {
  // Any two of these would look the same.
  if ([Date, Map, Set].some((type) => value instanceof type)) throw new Error('Use a text or a list');
  if (value instanceof Uint8Array) return `${value.length} bytes ${sumsOf(sampleOf(value))}`;
  if (Array.isArray(value)) return `[${value.map(contentsOf).sort()}]`;
  if (typeof value !== 'object' || value === null) return JSON.stringify(value) ?? '';
  // A record counts by its fields, not by what it also keeps for the app.
  if ('toMap' in value && typeof value.toMap === 'function') return contentsOf(value.toMap());
  const parts = Object.entries(value).filter(([key, part]) => isGiven(part) && !(key === 'path' && 'bytes' in value));
  return `{${parts.map(([key, part]) => `${key}:${contentsOf(part)}`).sort()}}`;
}

/**
 * A short text by which the phone recognises what a request sends: the same contents have the same one, in whatever order
 * they come. It hides nothing: whoever tries all PINs finds the one that fits. `RequestKind` says how to leave out secrets.
 */
export const fingerprint = (value: unknown): string =>
  sumsOf(new TextEncoder().encode(isGiven(value) ? contentsOf(value) : ''));
